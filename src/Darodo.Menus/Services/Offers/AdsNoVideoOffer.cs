namespace Darodo.Menus;

/// <summary>Says that no video is ready.</summary>
public sealed class AdsNoVideoOffer : MenuPanel<AdsNoVideoOffer>;
