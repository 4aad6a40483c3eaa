namespace Darodo.Game;

/// <summary>Says that no video is ready.</summary>
public sealed class AdsNoVideoOffer : MenuPanel<AdsNoVideoOffer>;
