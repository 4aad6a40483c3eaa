namespace Darodo.Menus;

/// <summary>Shows the cells that a video has earned, and pays them when they are collected.</summary>
public abstract class VideoRewardPopup<T> : MenuPanel<T>
    where T : VideoRewardPopup<T>
{
    public FuelView fuelView = null!;

    protected abstract int Reward { get; }

    public void Collect()
    {
        Pay(Reward);
        Node.Active = false;
    }

    protected abstract void Pay(int units);

    protected override void OnEnabled()
    {
        fuelView.SetAmount(Reward);
        base.OnEnabled();
    }
}
