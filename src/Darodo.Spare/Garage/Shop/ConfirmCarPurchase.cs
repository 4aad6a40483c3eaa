namespace Darodo.Spare;

/// <summary>While its popup shows, keeps the player from the car shop's price buttons, top bar and camera.</summary>
public sealed class ConfirmCarPurchase : Component
{
    public Node? topBar;
    public Button dollarButton = null!;
    public Button creditButton = null!;

    CamMouseOrbit? orbit;

    protected override void OnEnabled()
    {
        topBar ??= Node.Parent!.Require<TopBarAdd>().GetTopBar().Node;
        orbit = Find.First<CamMouseOrbit>();
        Allow(false);
    }

    protected override void OnDisabled() => Allow(true);

    void Allow(bool allowed)
    {
        dollarButton.Usable = creditButton.Usable = allowed;
        foreach (var button in topBar!.GetAllBelow<Button>(includeInactive: true))
            button.Enabled = allowed;
        topBar.Require<TopBar>().b_shop.Require<HitBox>().Enabled = allowed;
        orbit.IfAlive()?.Enabled = allowed;
    }
}
