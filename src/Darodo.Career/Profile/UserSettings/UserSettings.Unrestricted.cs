namespace Darodo.Career;

// Limits that the screens ask about and the game does not impose, and the developer tools' idle hooks.
public sealed partial class UserSettings
{
    public bool CanGenerateCashEventForRegion(int regionIndex) => true;

    public int GetPlayerCarLevelRequirementForCarPart(CarParts part) => 0;

    public void IncrementImportAvailability(CarParts part) { }

    public void ConsumeCashEventRegion(int regionIndex) { }

    public int DebugGetBossIndex() => 0;

    public void DebugIncrementBossIndex() { }

    public void DebugIncrementBossRevengeLevelIndex() { }

    public void DebugDecrementBossRevengeLevelIndex() { }
}
