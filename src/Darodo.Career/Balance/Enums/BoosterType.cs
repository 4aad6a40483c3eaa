namespace Darodo.Career;

/// <summary>Pre-race boosters. Only Health, Shield, Damage and Nitro exist as items.</summary>
public enum BoosterType
{
    None,
    Speed,
    Health,
    Shield,
    SpeedShield,
    HealthShield,
    SpeedHealth,
    SpeedHealthShield,
    Damage,
    Nitro,
}
