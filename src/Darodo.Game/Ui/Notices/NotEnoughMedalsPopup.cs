namespace Darodo.Game;

/// <summary>Tells that medals are lacking.</summary>
public sealed class NotEnoughMedalsPopup : MenuPanel<NotEnoughMedalsPopup>;
