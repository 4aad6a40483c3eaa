namespace Darodo.Engine;

/// <summary>The callbacks that announce a change.</summary>
enum Notice
{
    Created,
    Enabled,
    Start,
    Disabled,
    Destroyed,
    Paused,
    Resumed,
    Quit,
    SceneLoaded,
}
