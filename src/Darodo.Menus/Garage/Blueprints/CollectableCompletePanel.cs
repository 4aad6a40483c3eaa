namespace Darodo.Menus;

/// <summary>Announces a complete set of blueprints.</summary>
public sealed class CollectableCompletePanel()
    : BlueprintNewsPopup<CollectableCompletePanel>("_new_car_available", "_new_weapon_available");
