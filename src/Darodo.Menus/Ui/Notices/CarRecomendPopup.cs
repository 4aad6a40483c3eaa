namespace Darodo.Menus;

/// <summary>Recommends a stronger car.</summary>
public sealed class CarRecomendPopup : MenuPanel<CarRecomendPopup>;
