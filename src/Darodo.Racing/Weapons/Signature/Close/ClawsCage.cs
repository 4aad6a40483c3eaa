/*
 * Passes switching and movement on to the claws gathered from below its node. Each MoveCage call
 * also strikes once: cars nearer than effectRadius are hurt and pushed from the cage's centre,
 * except the one whose carInfoIndex is ownerID.
 */
namespace Darodo.Racing;

/// <summary>A ring of claws that strikes every car within it.</summary>
public sealed class ClawsCage : Component
{
    public float effectRadius = 6;

    List<ClawMover> cMover = [];

    public void Activate(bool flag)
    {
        foreach (var claw in cMover)
            claw.Activate(flag);
    }

    public void MoveCage(GunInfo gun, int ownerID)
    {
        foreach (var claw in cMover)
            claw.Move();
        foreach (var car in Hits.RaceCars)
        {
            // Distance is taken between node positions, so a car exactly at effectRadius is
            // spared.
            if (
                car.carInfoIndex == ownerID
                || Vector3.Distance(car.Node.Position, Node.Position) >= effectRadius
            )
                continue;
            Hits.Hurt(car, gun, ownerID, Vector3.Zero, WeaponType.Special);
            car.ApplyForce(gun.hitForce, Node.Position, gun.damageArea);
        }
    }

    protected override void OnCreated() => cMover = Node.GetAllBelow<ClawMover>();
}
