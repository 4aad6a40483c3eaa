/*
 * Shows the car's wear as a bar, a verdict and a rebuild price, and resets the wear when a rebuild
 * is confirmed. UpdateWearout refreshes the labels and starts the bar's tween; OnFrame then
 * recolours the bar until WearoutProgressAnimationComplete clears isAnimating. A rebuild covers
 * the mechanic with the black wall until ProjectorHandler.MotionFinished calls ShowMechanic.
 * StartDiagnostic swaps the condition for the diagnosing view until the timer, driven from
 * OnFrame, ticks and calls Diagnosed.
 */
namespace Darodo.Menus;

/// <summary>Shows the current car's wear, and rebuilds it.</summary>
public sealed partial class PanelMechanic : AShop
{
    const int NoPart = -1;

    public Label l_wearout_upg_price = null!;
    public Label l_mechanic_message = null!;
    public Color coditionColorGreen;
    public Color coditionColorYellow;
    public Color coditionColorRed;
    public Node t_diagnosing = null!;
    public Node t_condition = null!;
    public Node t_BlackWall = null!;
    public Node t_mechanicView = null!;

    /// <summary>It carries a <see cref="TweenProgress"/> whose end calls <see cref="WearoutProgressAnimationComplete"/>.</summary>
    public FillBar pbWearout = null!;

    /// <summary>Those of the mechanic's figure and of his message.</summary>
    public Tween[] mechanicTweens = [];

    readonly Timer timer_diagnosing = new(1, tPlayOnce: false);
    bool isAnimating;
    bool bShowingTip;

    /// <summary>
    /// With no current car each read gives a new blank one, so readers need no null check, but
    /// anything written to it is lost.
    /// </summary>
    static UserSettings.Car Car => UserSettings.Instance.getCurrentCar() ?? new();

    /// <summary>
    /// A fraction of maxWearoutFree that isn't capped here; from 1 upwards the verdict changes to
    /// worn out. The cast avoids integer division, which would give 0 for all lower wear.
    /// </summary>
    static float Wear => Car.wearout_current / (float)Economy.maxWearoutFree;

    static string Verdict => Wear >= 1 ? "_mechanic_msg_wearout" : "_mechanic_msg_great";

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => Economy.Instance.GetWearoutUpgradeCost(Car.wearout_upgrade);

    public override string GetProductName() => "-1";

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest()
    {
        string car = EnumHandler.Get_CarName_ByID(Car.carID);
        return
        [
            new(car + "_rebuild", "wearout", "_rebuilding_car")
            {
                ["upgrade_rarity"] = -1,
                ["upgrade_level"] = -1,
                ["upgrade_id"] = -1,
                ["extra0"] = car,
                ["extra1"] = Car.wearout_upgrade,
            },
        ];
    }

    public override void ConfirmTransaction()
    {
        Car.wearout_current = 0;
        // Raised before UpdateWearout, so that the label already shows the price of the next
        // rebuild, which is looked up by this count.
        Car.wearout_upgrade++;
        UpdateWearout();
        if (GarageEffectsHandler.Instance is not { } effects)
            return; // no sweep will end, so nothing would lift the wall
        effects.ApplyEffect(GarageEffectsHandler.EffectType.Rebuild);
        Array.ForEach(mechanicTweens, tween => tween.PlayBack());
        t_BlackWall.Active = true;
    }

    public override void UpdateWearoutAfterTransaction() => UpdateWearout();

    public void StartDiagnostic()
    {
        (t_diagnosing.Active, t_condition.Active) = (true, false);
        timer_diagnosing.Play();
    }

    public void MechanicClicked()
    {
        // Each click switches between the tip and the verdict on the present wear.
        bShowingTip = !bShowingTip;
        l_mechanic_message.Text = Strings.Instance.get_o(bShowingTip ? "_mechanic_msg_tip" : Verdict);
    }

    public void SetMechanicActive() => t_mechanicView.Active = true;

    public void WearoutProgressAnimationComplete()
    {
        isAnimating = false;
        UpdateBarColor();
    }

    protected override void OnEnabled()
    {
        ProjectorHandler.MotionFinished += ShowMechanic;
        timer_diagnosing.timerTick += Diagnosed;
        // Called directly so that the panel opens on the condition with fresh figures, and with
        // any diagnosis from an earlier visit stopped.
        Diagnosed();
        if (CamMouseOrbit.Instance is { } orbit)
        {
            orbit.SetNewTarget(null);
            orbit.SetFOV(55, 0.7f);
            orbit.SetCamDistance(near: false);
            orbit.SetCamRotation(-115, 15);
        }
        MenuGarage2.instance?.CarpartClicked((int)CarParts.None);
        ShowMechanic();
    }

    /// <summary>
    /// Drops the handlers added in OnEnabled, and shows the mechanic's view again in case it was
    /// hidden meanwhile.
    /// </summary>
    protected override void OnDisabled()
    {
        ProjectorHandler.MotionFinished -= ShowMechanic;
        timer_diagnosing.timerTick -= Diagnosed;
        MenuGarage2.instance?.CarpartClicked(NoPart);
        SetMechanicActive();
    }

    protected override void OnFrame()
    {
        timer_diagnosing.Update();
        if (isAnimating)
            UpdateBarColor();
    }

    /// <summary>
    /// Runs on opening and again when the projector's motion ends, which is what lifts the wall
    /// after a rebuild.
    /// </summary>
    void ShowMechanic()
    {
        t_BlackWall.Active = false;
        Array.ForEach(mechanicTweens, tween => tween.Restart());
    }

    void Diagnosed()
    {
        (t_diagnosing.Active, t_condition.Active) = (false, true);
        UpdateWearout();
        timer_diagnosing.Stop();
    }

    void UpdateWearout()
    {
        l_wearout_upg_price.Text = $"{GetCreditPrice()}";
        l_mechanic_message.Text = Strings.Instance.get_o(Verdict);
        // Set before the tween starts, so that its end callback is what clears it.
        isAnimating = true;
        UpdateWearoutBar();
    }

    void UpdateWearoutBar()
    {
        // Starts from the value on show, so after a rebuild the bar runs from, say, 0.8 down to 0
        // instead of jumping.
        var tween = pbWearout.Node.Require<TweenProgress>();
        (tween.from, tween.to) = (pbWearout.Value, Wear);
        tween.Restart();
        UpdateBarColor();
    }

    /// <summary>
    /// Two blends that meet at yellow: 0.25 is halfway from green to yellow, 0.5 is yellow, and
    /// 0.75 is halfway from yellow to red.
    /// </summary>
    void UpdateBarColor() =>
        pbWearout
            .Foreground
            ?.Color =
                pbWearout.Value < 0.5f
                    ? Color.Lerp(coditionColorGreen, coditionColorYellow, 2 * pbWearout.Value)
                    : Color.Lerp(coditionColorYellow, coditionColorRed, 2 * pbWearout.Value - 1);
}
