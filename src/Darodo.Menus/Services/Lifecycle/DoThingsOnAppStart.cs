namespace Darodo.Menus;

/// <summary>Prepares the store, and the clock that ignores changes of the system time.</summary>
public sealed class DoThingsOnAppStart : Component
{
    protected override void OnStart()
    {
        GameStore.Initialize();
        World.Current.Get<TickClock>(); // it takes its offset from the system time when it is first asked for
    }
}
