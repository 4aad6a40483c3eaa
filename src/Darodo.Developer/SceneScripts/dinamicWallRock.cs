/*
 * The first contact with the player strips the wall of body and collider, then gives each listed
 * fragment a body and a push along z, away from the side the player came from.
 */
namespace Darodo.Developer;

/// <summary>A wall that falls to pieces when the player drives into it.</summary>
public sealed class dinamicWallRock : Component
{
    const float RubbleSeconds = 5;

    public List<Node> _rockFragments = [];
    public bool isExplode;

    protected override void OnContactBegan(Contact contact)
    {
        if (isExplode || !contact.Other.IsPlayers())
            return;
        isExplode = true;
        Node.Get<RigidBody>()?.Destroy();
        Node.Get<Collider>()?.Destroy();

        var away = contact.OtherNode.Position.Z > Node.Position.Z ? Direction.Back : Direction.Forward;
        // A speed of 5 gives 50, which is raised to 100; from 30 up the force stays at 300.
        float force = Maths.Clamp(GlobalClass.Instance.speed * 10, 100, 300);
        foreach (var fragment in _rockFragments)
        {
            fragment.Add(new RigidBody { Mass = Rng.Int(1, 5) / 10f + 0.1f }).Push(away * force);
            fragment.Destroy(RubbleSeconds);
        }
        Node.Destroy(RubbleSeconds);
    }
}
