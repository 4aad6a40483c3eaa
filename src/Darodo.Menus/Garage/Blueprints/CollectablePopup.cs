namespace Darodo.Menus;

/// <summary>Explains a car or weapon of which no blueprint is held yet.</summary>
public sealed class CollectablePopup()
    : BlueprintPopup<CollectablePopup>("_info_no_blueprint_car", "_info_no_blueprint_weapon");
