using System.Reflection;

namespace Darodo.Game;

/// <summary>A component that answers static events for as long as it is enabled.</summary>
/// <remarks>
/// An event cannot be passed as an argument, so it is given by name: one row then both subscribes and unsubscribes.
/// A row whose event or signature is wrong throws as soon as the component is enabled.
/// </remarks>
public abstract class Listener : Component
{
    const BindingFlags Statics = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    readonly List<(EventInfo Event, Delegate Handler)> subscriptions = [];

    /// <summary>Calls <see cref="On"/> for each event.</summary>
    protected abstract void Subscribe();

    protected void On<TOwner>(string eventName, Delegate handler) => On(typeof(TOwner), eventName, handler);

    protected void On(Type owner, string eventName, Delegate handler)
    {
        var announcement =
            owner.GetEvent(eventName, Statics) ?? throw new MissingMemberException(owner.Name, eventName);
        var typed =
            Delegate.CreateDelegate(
                announcement.EventHandlerType!,
                handler.Target,
                handler.Method,
                throwOnBindFailure: false
            ) ?? throw new ArgumentException($"The handler does not fit {owner.Name}.{eventName}.");
        announcement.AddEventHandler(null, typed);
        subscriptions.Add((announcement, typed));
    }

    protected sealed override void OnEnabled() => Subscribe();

    protected sealed override void OnDisabled()
    {
        foreach (var (announcement, handler) in subscriptions)
            announcement.RemoveEventHandler(null, handler);
        subscriptions.Clear();
    }
}
