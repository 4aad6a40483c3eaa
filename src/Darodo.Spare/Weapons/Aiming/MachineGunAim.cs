namespace Darodo.Spare;

/// <summary>A dot on the race screen that shows whether the fight is on.</summary>
public sealed class MachineGunAim : Component
{
    public static MachineGunAim? instance { get; private set; }

    public Sprite sprite = null!;
    public bool fightIsActive;

    public void SetIsActiveFight(bool active)
    {
        fightIsActive = active;
        sprite.SpriteName = active ? "active_dot" : "not_active_dot";
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
        TqDebug.Log("MachineGunAim detroyed");
    }
}
