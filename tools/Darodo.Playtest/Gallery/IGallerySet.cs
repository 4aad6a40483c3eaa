namespace Darodo.Playtest;

/// <summary>A group of pictures for <c>./playtest gallery</c>.</summary>
public interface IGallerySet
{
    GalleryKind Kind { get; }

    /// <summary>Each set has a process and a newly installed data folder of its own.</summary>
    void Shoot(Playtester game, Album album);
}
