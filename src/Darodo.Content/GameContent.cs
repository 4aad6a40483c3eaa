namespace Darodo.Content;

/// <summary>Makes everything authored known to the engine. Nothing is built before it is asked for.</summary>
public static class GameContent
{
    public static void Register()
    {
        SoundContent.Register();
    }
}
