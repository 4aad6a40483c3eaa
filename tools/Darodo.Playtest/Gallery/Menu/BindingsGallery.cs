namespace Darodo.Playtest;

/// <summary>Pictures the key bindings, and the wait for a new key.</summary>
public sealed class BindingsGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.InstallData();
        game.Stage(() => Theme.Root("Interface").With(Theme.Backdrop(), BindingsScreen.Build().Hidden(false)));
        album.AddAfter(1, "bindings");
        Find.First<ConfigButtonEntry>()!.Clicked();
        game.Frame();
        game.Press(Key.Down);
        album.AddAfter(0.5f, "bindings-waiting");
    }
}
