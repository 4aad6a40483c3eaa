/*
 * Builds each theme sheet on a fresh interface root and pictures it under its own name after 1.5
 * seconds, so a new entry in ThemeSheets.All is pictured without a change here.
 */
namespace Darodo.Playtest;

/// <summary>Pictures every piece of the theme.</summary>
public sealed class ThemeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        foreach (var (name, build) in ThemeSheets.All)
        {
            game.Stage(() => Theme.Root("Interface").With(build()));
            album.AddAfter(1.5f, name);
        }
    }
}
