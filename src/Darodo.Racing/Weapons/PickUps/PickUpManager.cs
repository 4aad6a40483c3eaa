namespace Darodo.Racing;

/// <summary>The parent of one kind of a track's pick-ups. The first to be created is the track's.</summary>
public abstract class PickUpManager<TSelf> : Component
    where TSelf : PickUpManager<TSelf>
{
    public static TSelf? Instance { get; private set; }

    /// <summary>By the event being raced, not the one selected: the first tutorial race has none selected.</summary>
    protected static bool IsTimeTrial => ResourcesClass.instance?.EventInfo is { Mode.IsTimeTrial: true };

    public void SetActive(bool flag) => Node.Active = flag;

    protected override void OnCreated() => Instance ??= (TSelf)this;

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    protected void StartWeaponModules<TModule>()
        where TModule : WeaponPickUp
    {
        if (IsTimeTrial)
            SetActive(false);
        else
            Node.GetAllBelow<TModule>().ForEach(module => module.Init());
    }
}
