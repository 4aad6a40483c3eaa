namespace Darodo.Playtest;

/// <summary>A group of pictures for <c>./playtest gallery</c>.</summary>
public interface IGallerySet
{
    GalleryKind Kind { get; }

    /// <summary>The data files are installed. A set must not rely on what other sets left behind.</summary>
    void Shoot(Playtester game, Album album);
}
