namespace Darodo.Game;

/// <summary>Recommends a stronger car.</summary>
public sealed class CarRecomendPopup : MenuPanel<CarRecomendPopup>;
