namespace Darodo.Content;

/// <summary>The weapons' looks, put together from their pieces.</summary>
public static class WeaponModels
{
    const float Always = float.PositiveInfinity;

    internal static readonly WeaponPiece GunReceiver = new(WeaponType.Machinegun, GunShapes.Receiver);
    internal static readonly WeaponPiece GunBarrels = new(WeaponType.Machinegun, GunShapes.Barrels);
    internal static readonly WeaponPiece PlasmaRings = new(WeaponType.Plasmaball, TailShapes.PlasmaRings);

    /// <inheritdoc cref="WeaponDesign.Head"/>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Heads = Pieces(design => design.Head);

    /// <inheritdoc cref="WeaponDesign.Body"/>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Bodies = Pieces(design => design.Body);

    /// <inheritdoc cref="WeaponDesign.Ordnance"/>
    internal static readonly Dictionary<WeaponType, WeaponPiece> Ordnance = Pieces(design => design.Ordnance);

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

    static Dictionary<WeaponType, WeaponPiece> Pieces(Func<WeaponDesign, Action<Workpiece>?> pick) =>
        RaceWeapons
            .Designs.Where(weapon => pick(weapon.Value) is not null)
            .ToDictionary(weapon => weapon.Key, weapon => new WeaponPiece(weapon.Key, pick(weapon.Value)!));
}
