namespace Darodo.Content;

/// <summary>Where a turret and a rear weapon stand on a car without sinking into its racks, luggage and wings.</summary>
public sealed record WeaponSeats(Vector3 Roof, Vector3 Tail)
{
    const float HighestPerch = 0.36f; // metres; anything taller, an aerial or a high wing, is stood beside or under

    static readonly Vector3[] Footprint =
    [
        .. from x in (float[])[-0.16f, 0, 0.16f]
        from z in (float[])[-0.26f, 0, 0.26f]
        select new Vector3(x, 0, z),
    ];

    public static WeaponSeats On(Bodywork bodywork)
    {
        var car = new TriangleTree(bodywork.Whole);
        return new(Settle(car, bodywork.Shell.RoofMount), Settle(car, bodywork.Shell.TailMount));
    }

    /// <summary>A weapon may swallow a spike, so it rests on the third highest point under it.</summary>
    static Vector3 Settle(TriangleTree car, Vector3 mount)
    {
        float Top(Vector3 offset) =>
            car.Cast(mount + offset + Direction.Up * HighestPerch, Direction.Down)?.Point.Y ?? 0;
        return mount with { Y = MathF.Max(mount.Y, Footprint.Select(Top).OrderDescending().ElementAt(2)) };
    }
}
