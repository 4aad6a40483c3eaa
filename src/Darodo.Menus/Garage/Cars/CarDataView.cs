/*
 * Fills the sheet from the player's profile, the item tables and the car's status. UpdateData is
 * the main entry: it remembers the car for CollectableClicked, sets the bars, draws the
 * differences against them, picks which blocks and buttons show, and ends with the bonus slots.
 * The steps can also be called singly, but UpdateCarStatsDifference places its bars by the values
 * that UpdateSliders has set, so it must come after.
 */
namespace Darodo.Menus;

/// <summary>The shop's sheet on a car: its stats against those of the current car, its bonuses, and how to get it.</summary>
public sealed class CarDataView : Component
{
    /// <param name="Part">None for acceleration, which has no unit and is rated out of 100.</param>
    /// <param name="Difference">As large as the bar, and its sibling.</param>
    public sealed record Stat(CarParts Part, FillBar Bar, FillBar Difference, Label Figure);

    public sealed record BonusSlot(Label Text, ColorTween Flash, Sprite Star);

    static readonly Color Unlit = new(0.33f, 0.41f, 0.5f);

    /// <summary>
    /// This order, followed by that of WeaponBonuses, decides which bonuses get a slot when there
    /// are too many.
    /// </summary>
    static readonly (CarParts Part, string Key)[] PartBonuses =
    [
        (CarParts.Nitro, "e3"),
        (CarParts.Speed, "e4"),
        (CarParts.Ram, "e2"),
        (CarParts.Health, "e1"),
        (CarParts.Shield, "e0"),
    ];

    static readonly WeaponType[] WeaponBonuses = WeaponRoster.InOrder(
        WeaponType.RocketLauncher,
        WeaponType.Machinegun,
        WeaponType.Electrogun,
        WeaponType.Mine,
        WeaponType.Mortar,
        WeaponType.DrainGun,
        WeaponType.Funnybombs,
        WeaponType.Oil,
        WeaponType.Plasmaball
    );

    public List<Stat> stats = [];
    public List<BonusSlot> bonusSlots = [];
    public Color c_positive;
    public Color c_normal;
    public Color c_negative;
    public Color c_active_star;
    public Node t_bonuses = null!;
    public Node t_collectableInfo = null!;
    public Label l_collectableInfo = null!;
    public Node t_shopButtons = null!;
    public Node t_purchaseOffer = null!;
    public Label l_buyCaption = null!;

    CarIDs car;

    static UserSettings Profile => UserSettings.Instance;

    public void UpdateData(CarIDs shown)
    {
        car = shown;
        UpdateSliders(car);
        UpdateCarStatsDifference(car);

        var status = CarsPanel.StatusOf(car);
        bool inPieces = status == CarStatus.InPieces;
        // A car in pieces shows its blueprint count, such as 3/10, in place of its bonuses.
        t_collectableInfo.Active = inPieces;
        t_bonuses.Active = !inPieces;
        if (inPieces)
        {
            var (held, needed) = CarsPanel.BlueprintsOf(car);
            l_collectableInfo.Text = string.Format(
                Strings.Instance.get_u("_found_0_blueprints"),
                $"{held}/{needed}"
            );
        }
        l_buyCaption.Key = inPieces ? "unlock now" : "purchase";
        t_purchaseOffer.Active = status == CarStatus.Offered;
        // Anything but Offered, a car in pieces included, gets the shop buttons.
        t_shopButtons.Active = !t_purchaseOffer.Active;
        UpdateBonus(car);
    }

    public void UpdateSliders(CarIDs shown)
    {
        Item?[] upgrades = [.. UpgradesOf(shown)];
        foreach (var stat in stats)
        {
            stat.Bar.Value = Profile.GetCarPartStatsBarValue(stat.Part, shown, shown);
            stat.Bar.Foreground!.Color = c_normal;
            // Acceleration reads its figure off the bar, so 0.64 shows as 64; the others take
            // points from the upgrades.
            stat.Figure.Text =
                stat.Part == CarParts.None
                    ? $"{Maths.Round(stat.Bar.Value * 100)}"
                    : Figure(stat.Part, Stages.Points(shown, stat.Part, upgrades));
        }
    }

    public void UpdateCarStatsDifference(CarIDs shown)
    {
        foreach (var stat in stats)
        {
            // With no current car there is nothing to compare with. The current car itself also
            // gives 0, which hides the difference bar.
            float gain =
                Profile.CarID == CarIDs.None
                    ? 0
                    : Profile.GetCarPartStatsBarValue(stat.Part, shown, shown)
                        - Profile.GetCarPartStatsBarValue(stat.Part, Profile.CarID, shown);
            InitDeltaSlider(stat.Difference, stat.Bar, gain);
        }
    }

    /// <summary>A gain colours the end of the bar; a loss is drawn beyond it.</summary>
    public void InitDeltaSlider(FillBar slider, FillBar parent, float value)
    {
        slider.Node.Active = value != 0;
        slider.Value = MathF.Abs(value);
        slider.Foreground!.Color = value > 0 ? c_positive : c_negative;
        // On a bar 200 wide at 0.7, a gain of 0.2 starts at 100 and ends with the bar at 140; a
        // loss of 0.2 starts at 140 and runs on to 180.
        float start = (parent.Value - MathF.Max(value, 0)) * parent.Foreground!.Width;
        slider.Node.LocalPosition = slider.Node.LocalPosition with { X = parent.Node.LocalPosition.X + start };
    }

    /// <summary>
    /// Lists only bonuses above zero, parts first, with the percentage rounded down: 0.125 shows as
    /// +12%. Seven bonuses in five slots fill the first four in order and the fifth with the
    /// seventh; the two between are not shown.
    /// </summary>
    public void UpdateBonus(CarIDs shown)
    {
        var table = Items.Instance.bonusClass;
        string[] bonuses =
        [
            .. PartBonuses
                .Select(bonus => (Share: table.GetCarBonus(shown, bonus.Part), bonus.Key))
                .Concat(
                    WeaponBonuses.Select(weapon =>
                        (Share: table.GetWeaponBonus(shown, weapon), Key: WeaponRoster.Find(weapon)!.BonusKey)
                    )
                )
                .Where(bonus => bonus.Share > 0)
                .Select(bonus => $"+{Maths.Floor(bonus.Share * 100)}% {Strings.Instance.get_u(bonus.Key)}"),
        ];
        // With more bonuses than slots, the last slot shows the last of them.
        for (int i = 0; i < bonusSlots.Count; i++)
            Fill(
                bonusSlots[i],
                i >= bonuses.Length ? null
                    : i == bonusSlots.Count - 1 ? bonuses[^1]
                    : bonuses[i]
            );
    }

    public void CollectableClicked() => PopupFinder.Instance?.Show(car);

    /// <summary>
    /// A car without installed upgrades is rated by generated items instead, one for each part in
    /// PartBonuses.
    /// </summary>
    static IEnumerable<Item?> UpgradesOf(CarIDs shown) =>
        Inventory.GetInstalledUpgrades(shown) is { Count: > 0 } installed
            ? installed
            : PartBonuses.Select(bonus => Profile.GenerateUpgradeItemForCar(shown, bonus.Part, 0));

    /// <summary>
    /// Nitro is given in its own unit, with at most two decimals; other parts show shortened
    /// points.
    /// </summary>
    static string Figure(CarParts part, int points) =>
        part == CarParts.Nitro
            ? $"{Stages.InUnits(part, points):0.##}{Stages.UnitOf(part)}"
            : Strings.shortenNumber(points);

    void Fill(BonusSlot slot, string? bonus)
    {
        slot.Text.Text = bonus ?? Strings.Instance.get_o("_n_a");
        slot.Star.Color = bonus is null ? Unlit : c_active_star;
        if (bonus is null)
        {
            // Stopped first, as a running tween could overwrite the colour set next.
            slot.Flash.Enabled = false;
            slot.Text.Color = Unlit;
        }
        else
            slot.Flash.Restart();
    }
}
