namespace Darodo.Content;

/// <summary>The nine weapons' looks, put together from their pieces.</summary>
public static class WeaponModels
{
    const float Always = float.PositiveInfinity;

    internal static readonly WeaponPiece GunReceiver = new(WeaponType.Machinegun, GunShapes.Receiver);
    internal static readonly WeaponPiece GunBarrels = new(WeaponType.Machinegun, GunShapes.Barrels);
    internal static readonly WeaponPiece PlasmaRings = new(WeaponType.Plasmaball, TailShapes.PlasmaRings);

    /// <summary>The part of each roof weapon that aims, about its trunnion.</summary>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Heads = Pieces(
        (WeaponType.RocketLauncher, TurretShapes.RocketHead),
        (WeaponType.Mortar, TurretShapes.MortarHead),
        (WeaponType.Electrogun, TurretShapes.ImpulseHead),
        (WeaponType.DrainGun, TurretShapes.DrainHead)
    );

    /// <summary>The part of each weapon but the machine gun that stands on the car.</summary>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Bodies = Pieces(
        (WeaponType.RocketLauncher, TurretShapes.Mount),
        (WeaponType.Mortar, TurretShapes.Mount),
        (WeaponType.Electrogun, TurretShapes.Mount),
        (WeaponType.DrainGun, TurretShapes.Mount),
        (WeaponType.Plasmaball, TailShapes.PlasmaCradle),
        (WeaponType.Mine, TailShapes.MineLayer),
        (WeaponType.Funnybombs, TailShapes.BombThrower),
        (WeaponType.Oil, TailShapes.OilTank)
    );

    /// <summary>What a weapon fires or drops; for the oil, the drum that the garage shows.</summary>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Ordnance = Pieces(
        (WeaponType.RocketLauncher, OrdnanceShapes.Missile),
        (WeaponType.Mortar, OrdnanceShapes.Shell),
        (WeaponType.Mine, OrdnanceShapes.Mine),
        (WeaponType.Funnybombs, OrdnanceShapes.Bomb),
        (WeaponType.Oil, OrdnanceShapes.OilDrum)
    );

    /// <summary>A weapon by itself, that neither moves nor fires, standing on its origin.</summary>
    /// <param name="reach">Metres beyond which it is not drawn.</param>
    public static Node Showpiece(WeaponType type, float reach = Always)
    {
        var node = new Node($"{type} model");
        foreach (var (piece, place) in Layout(type, gunSpacing: 0.4f))
            piece.AddTo(node, "Piece", place, reach);
        return node;
    }

    /// <summary>All of a showpiece as one shape.</summary>
    /// <param name="gunSpacing">Metres between the machine gun's pair; 0 for one of them.</param>
    internal static Shape ShapeOf(WeaponType type, float gunSpacing = 0.4f) =>
        new(Layout(type, gunSpacing).Select(part => part.Piece.Whole.Moved(part.Place)));

    static IEnumerable<(WeaponPiece Piece, Vector3 Place)> Layout(WeaponType type, float gunSpacing)
    {
        if (type == WeaponType.Machinegun)
            return new[] { Direction.Left * gunSpacing / 2, Direction.Right * gunSpacing / 2 }
                .Distinct()
                .SelectMany(side => new[] { (GunReceiver, side), (GunBarrels, side + GunShapes.Spindle) });
        if (Heads.TryGetValue(type, out var head))
            return [(Bodies[type], default), (head, Direction.Up * TurretShapes.TrunnionHeight)];
        return type == WeaponType.Plasmaball
            ? [(Bodies[type], default), (PlasmaRings, TailShapes.Orb)]
            : [(Bodies[type], default)];
    }

    static Dictionary<WeaponType, WeaponPiece> Pieces(
        params (WeaponType Type, Action<Workpiece> Model)[] models
    ) => models.ToDictionary(each => each.Type, each => new WeaponPiece(each.Type, each.Model));
}
