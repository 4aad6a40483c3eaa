namespace Darodo.Career;

/// <summary>A weapon. How it shoots is in weapons2.json.</summary>
/// <param name="Name">The part that its ids in data files, profiles and texts share.</param>
/// <param name="Damage">Per hit at level 0, when a car has 1000 health and 500 shield. Up to 40, a stage would add less than 1.</param>
/// <param name="Price">In cash.</param>
public sealed record WeaponRow(WeaponType Type, string Name, bool IsFront, float Damage, int Price)
{
    /// <summary>The campaign event from which crates hold its pieces; none for a weapon that is bought.</summary>
    public int? PiecesFrom { get; init; }

    /// <summary>Whether it hurts all near a hit. The radius of another only says how a hit pushes.</summary>
    public bool HasBlast { get; init; }

    /// <summary>Computer drivers prefer the higher one.</summary>
    public float Priority { get; init; } = 2;

    /// <summary>How hard a hit shakes the player's camera.</summary>
    public float CameraShake { get; init; } = 5;

    /// <summary>The speed in m/s that a hit gives to a loose prop.</summary>
    public float PropPush { get; init; } = 10;

    public string Picture { get; init; } = Name;

    /// <summary>The text that names it in a car's list of bonuses.</summary>
    public string BonusKey { get; init; } = "e_wpn_" + Name;

    /// <summary>The path of the model that races.</summary>
    public string Mounted { get; init; } = $"Race Weapons/{Type}";

    public string Hologram { get; init; } = $"Holograms/{Type}_Upgrade";

    /// <summary>What lies beside the car in the garage, for a weapon that drops something.</summary>
    public (string Path, Vector3 Offset)? Shell { get; init; }

    /// <summary>Where that lies while the weapon is upgraded, if elsewhere: the camera then aims as high as the car is tall.</summary>
    public Vector3? UpgradeShellOffset { get; init; }

    /// <summary>The camera's angles on the weapon screen, and where its callout points.</summary>
    public (float Yaw, float Pitch, Vector3 Callout) View { get; init; } = (90, 15, new(0, 0.2f, 0));

    /// <summary>The camera's yaw in the garage, if it is another.</summary>
    public float? HomeYaw { get; init; }
}
