namespace Darodo.Content;

/// <summary>The templates of the track weapons, by the paths under which the game asks for them.</summary>
public static class WeaponContent
{
    static readonly Dictionary<WeaponType, Mesh> HologramMeshes = [];

    /// <summary>A scene that mounts weapons needs one of these.</summary>
    public static Template Holder { get; } = new(() => new Node("Weapon holder").With(new WeaponHolder()));

    public static void Register()
    {
        foreach (var type in WeaponInitializer.wType)
        {
            int index = WeaponHolder.GetWeaponIndex(type);
            Assets.RegisterTemplate(WeaponHolder.weaponSet[index], () => RaceWeapons.Build(type));
            Assets.RegisterTemplate(WeaponHolder.hologramSet[index], () => Hologram(type));
            Assets.RegisterTemplate(PickUps.ModelPath(type), () => PickUps.FloatingModel(type));
            if (WeaponHolder.GetShellIndex(type) is >= 0 and var shell)
                Assets.RegisterTemplate(WeaponHolder.shellSet[shell], () => Shell(type));
        }
    }

    /// <summary>A skin of light that the garage lays over the weapon; over the drum, for the oil.</summary>
    static Node Hologram(WeaponType type)
    {
        if (!HologramMeshes.TryGetValue(type, out var mesh))
        {
            var shape =
                type == WeaponType.Oil
                    ? WeaponModels.Ordnance[type].Whole
                    : WeaponModels.ShapeOf(type, gunSpacing: 0);
            // The garage turns a turret's hologram as the turret's barrel is turned.
            if (WeaponModels.Heads.ContainsKey(type))
                shape = shape.Scaled(TurretShapes.MountedScale).Turned(pitch: 90);
            HologramMeshes[type] = mesh = shape
                .Inflated(0.006f)
                .Painted(Color.White)
                .ToMesh($"{type} hologram");
        }
        return new Node($"{type} hologram").With(new DrawnMesh(mesh, WeaponMaterials.Hologram));
    }

    static Node Shell(WeaponType type)
    {
        const float BombScale = 0.6f;
        const float MineScale = 0.45f;
        var node = new Node($"{type} shell");
        var model = WeaponModels.Ordnance[type].AddTo(node, "Model", reach: float.PositiveInfinity);
        if (type == WeaponType.Mine)
            model.LocalScale = new(MineScale);
        if (type == WeaponType.Funnybombs)
        {
            model.LocalPosition = Direction.Up * OrdnanceShapes.BombRadius * BombScale;
            model.LocalEuler = new(15, 50, 8);
            model.LocalScale = new(BombScale);
        }
        return node;
    }
}
