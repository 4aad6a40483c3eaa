namespace Darodo.Menus;

/// <summary>Shows what each way to free fuel is worth. A way that is not on offer has no view.</summary>
public sealed class FreeFuelOptions : MenuPanel<FreeFuelOptions>
{
    public FuelView watchAdsAmount = null!;
    public FuelView? likeAmount;
    public FuelView? followAmount;
    public FuelView? tweetAmount;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        watchAdsAmount.SetAmount(GlobalClass.Instance.globals.ad4reward);
        likeAmount?.SetAmount(5);
        followAmount?.SetAmount(5);
        tweetAmount?.SetAmount(1);
    }
}
