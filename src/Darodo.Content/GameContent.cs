namespace Darodo.Content;

/// <summary>Makes everything authored known to the engine. Nothing is built before it is asked for.</summary>
public static class GameContent
{
    public static void Register()
    {
        CarContent.Register();
        Showroom.Register();
        SoundContent.Register();
        ItemArt.Register();
        StartScene.Register();
        MenuScene.Register();
        StoryPictures.Register();
        WeaponContent.Register();
        HoverBikes.Register();
        RaceScene.Register();
        Props.Register();
        RaceScreens.Register();
        AfterRaceScreens.Register();
        LoaderScene.Register();
        VideoCard.Register();
    }

    /// <summary>The window's icon.</summary>
    public static Texture Icon() =>
        Atlas.FromSvgFiles("App", ContentFiles.All, "Art/App").Find("icon")!.ToTexture();
}
