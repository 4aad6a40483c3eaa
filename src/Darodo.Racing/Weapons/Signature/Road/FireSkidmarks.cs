/*
 * Sections are added through the base class while the trail is being laid, and do no harm yet.
 * FireOn then fixes the outline in border, starts the burning and sets the time at which the node
 * is destroyed. From then on OnFrame lets out flames within the outline and hurts the cars inside
 * it at each tick.
 */
namespace Darodo.Racing;

/// <summary>A trail that, once lit, burns every car on it but its owner's.</summary>
public sealed class FireSkidmarks : MarkStrip
{
    public float damagePerSec = 1;
    public float damageBodyPercent;
    public float damageShieldPercent;

    /// <summary>Its particles are let out all over the burning trail.</summary>
    public ParticleEmitter? flames;
    public int flamesPerFrame = 5;

    List<Vector3> border = []; // up the right side, and back down the left
    bool takeDamage;
    Interval damageInterval;

    public void FireOn(float fireActivityTime)
    {
        // The outline is taken once, so sections added later would be drawn but would not burn.
        FindBorder();
        takeDamage = true;
        Node.Destroy(fireActivityTime);
    }

    public bool FindBorder()
    {
        // Only the far end of each quad is taken, so the section that begins a strip is not part
        // of the outline.
        var sections = Quads().Select(quad => quad.To).ToList();
        border =
        [
            .. sections.Select(section => section.Right),
            .. sections.Select(section => section.Left).Reverse(),
        ];
        return border.Count > 0;
    }

    public bool CarInside(Vector3 position) => PointDetection.pt_in_polygon2(position, border);

    public void TakeDamage(float damage)
    {
        foreach (var car in Hits.RaceCars)
            if (car.carInfoIndex != ownerCarID && CarInside(car.Node.Position))
                car.TakeDamage(
                    damage,
                    damageBodyPercent,
                    damageShieldPercent,
                    ownerCarID,
                    Vector3.Zero,
                    WeaponType.Special
                );
    }

    protected override void OnFrame()
    {
        // A delta of zero means the game is paused.
        if (!takeDamage || Clock.Delta == 0)
            return;
        for (int i = 0; i < flamesPerFrame && border.Count > 2; i++)
            flames?.Emit(RandomPoint(), Direction.Up);
        // Each tick deals its share of damagePerSec, so the frame rate does not change the total.
        if (damageInterval.HasPassed(Hits.TickSeconds))
            TakeDamage(damagePerSec * Hits.TickSeconds);
    }

    protected override void OnLateFrame()
    {
        // The mesh is rebuilt once at the end of a frame, however many sections were added in it.
        if (IsStale)
            BuildSkidmarkSystem();
    }

    Vector3 RandomPoint()
    {
        // Picks a stretch between two neighbouring sections. With 3 sections border has 6 points,
        // and i = 1 pairs right points 0 and 1 with left points 5 and 4.
        int i = Rng.Int(1, border.Count / 2);
        float along = Rng.Fraction();
        return Maths.Lerp(
            Maths.Lerp(border[i - 1], border[i], along),
            Maths.Lerp(border[^i], border[^(i + 1)], along),
            Rng.Fraction()
        );
    }
}
