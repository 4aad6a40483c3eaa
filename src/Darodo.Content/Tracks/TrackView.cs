namespace Darodo.Content;

/// <summary>The views of a track that the screens show.</summary>
public enum TrackView
{
    /// <summary>The beauty shot, from the road.</summary>
    Landmark,

    /// <summary>From the air, for the map.</summary>
    Overview,

    /// <summary>Another stretch from the air, for the event panel.</summary>
    Stretch,
}
