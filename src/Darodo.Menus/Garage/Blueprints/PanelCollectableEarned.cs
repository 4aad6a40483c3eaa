namespace Darodo.Menus;

/// <summary>Announces the first blueprint of a car or weapon.</summary>
public sealed class PanelCollectableEarned()
    : BlueprintNewsPopup<PanelCollectableEarned>("_new_car_unlocked", "_new_weapon_unlocked");
