namespace Darodo.Menus;

/// <summary>Tells that medals are lacking.</summary>
public sealed class NotEnoughMedalsPopup : MenuPanel<NotEnoughMedalsPopup>;
