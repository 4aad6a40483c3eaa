namespace Darodo.Menus;

/// <summary>A screen or popup that announces each opening, and that its scene may publish for the others to reach.</summary>
public abstract class MenuPanel<T> : Component
    where T : MenuPanel<T>
{
    public static event Action? screenActivated;

    public static T? instance
    {
        get => field.IfAlive();
        set;
    }

    public static T? Instance => instance;

    protected override void OnEnabled() => screenActivated?.Invoke();
}
