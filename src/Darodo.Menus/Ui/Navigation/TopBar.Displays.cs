/*
 * Fills the top bar's labels, bars and pictures from the player's profile. UpdateInfo sets
 * everything at once and stops running counts, while the methods named after a change refresh one
 * part each. Currency changes are counted up or down by a tween; fuel and cup tickets share
 * ShowTank. UpdateCarInfo covers the player's skill and rank as well as the car, so level,
 * language and car changes all end there.
 */
namespace Darodo.Menus;

public sealed partial class TopBar
{
    const int CarPictureWidth = 314;

    public Label l_username = null!;
    public Label l_skill = null!;
    public Label l_rank = null!;
    public Label l_medals = null!;
    public Label l_car_level = null!;
    public Label l_car_power = null!;
    public Label l_credits = null!;
    public Label l_cash = null!;
    public Label l_upgradeable = null!;
    public Label? respawnsText;
    public FillBar pb_skill = null!;
    public FillBar pb_rank = null!;
    public FillBar pb_carLevel = null!;
    public FuelView fuelView = null!;
    public FuelView cupTicketsView = null!;
    public TweenText tt_credits = null!;
    public TweenText tt_cash = null!;
    public TweenText tt_medals = null!;
    public Sprite? s_flag;
    public Sprite s_avatar = null!;
    public Sprite s_car = null!;
    public Sprite s_cars = null!;
    public Node t_carpower = null!;
    public Node t_upgradeable = null!;

    public void UpdateInfo()
    {
        AvatarChanged();
        // The amount stands in for a change here: only a negative one triggers FuelUsed, so a
        // plain refresh just sets the cells.
        FuelChanged(Fuel2.Amount);
        CupTicketsChanged(CupTickets.Amount);
        RespawnsChanged(0);
        UsernameChanged();
        CarChanged();
        ShowAtOnce(l_credits, tt_credits, Profile.Credits);
        ShowAtOnce(l_cash, tt_cash, Profile.Cash);
        ShowAtOnce(l_medals, tt_medals, Profile.Medals);
        s_flag?.SpriteName = PictureNames.FlagOf(Profile.Country);
    }

    public void AvatarChanged() => s_avatar.SpriteName = PictureNames.AvatarOf(Profile.Avatar);

    public void FuelChanged(int delta) => ShowTank(fuelView, Fuel2.Amount, Fuel2.MaxAmount, delta);

    public void CupTicketsChanged(int delta) =>
        ShowTank(cupTicketsView, CupTickets.Amount, CupTickets.MaxAmount, delta);

    public void RespawnsChanged(int delta) => respawnsText?.Text = $"{Respawns.Amount}/{Respawns.MaxAmount}";

    /// <summary>Cuts a name that is too wide, as shrinking it would leave nothing to read.</summary>
    public void UsernameChanged()
    {
        string name = l_username.Text = Profile.Username;
        // Drops one letter at a time and measures again, down to a single letter. TrimEnd keeps a
        // space from standing before the dots: "Jo Smith" cut to three characters becomes "Jo...".
        for (int kept = name.Length - 1; kept > 0 && l_username.Overflows; kept--)
            l_username.Text = name[..kept].TrimEnd() + "...";
    }

    public void LevelChanged() => UpdateCarInfo();

    public void UpdateStrings() => UpdateCarInfo();

    public void UpdateCarInfo()
    {
        var texts = Strings.Instance;
        // Levels and leagues count from 0 but are shown from 1, so level 0 reads as 1.
        l_skill.Text = $"{texts.get_u("skill")} {PlayerLevel.Level + 1}";
        l_rank.Text = $"{texts.get_u("rank")} {Profile.League + 1}";
        pb_skill.Value = PlayerLevel.Progress;
        pb_rank.Value = Profile.LeagueProgress;
        // Without data for the current car, skill and rank are already updated, and the car's
        // labels keep their last text.
        if (Profile.GetCarInfoByID(Profile.CarID) is not { } car)
            return;
        l_car_level.Text = $"{texts.get_u("level")} {car.GetFakeLevel() + 1}";
        pb_carLevel.Value = car.Progress;
        l_car_power.Text = $"{(int)Profile.PowerOf(car.carID)}";
        // A missing upgrade panel counts as no upgrades. Power and upgrade count exclude each
        // other: at 0 the power shows, from 1 on the count.
        int upgradable = CarUpgradePanel.instance?.UpgradablePartsCount() ?? 0;
        (t_carpower.Active, t_upgradeable.Active) = (upgradable == 0, upgradable > 0);
        l_upgradeable.Text = $"{upgradable}";
    }

    public void CarChanged()
    {
        PictureNames.ShowCar(s_car, Profile.CarID, CarPictureWidth);
        PictureNames.ShowCar(s_cars, Profile.CarID, CarPictureWidth);
        UpdateCarInfo();
    }

    /// <summary>
    /// Must be called after the profile has changed, since the start is worked out backwards: with
    /// 500 left after a change of -200, the counter runs from 700 to 500. An unknown currency code
    /// is ignored.
    /// </summary>
    public void CurrencyAmmountChanged(int delta, int currencyCode)
    {
        var counter = currencyCode switch
        {
            UserSettings.CashCode => tt_cash,
            UserSettings.CreditsCode => tt_credits,
            UserSettings.MedalsCode => tt_medals,
            _ => null,
        };
        if (counter is null)
            return;
        long amount = Profile.GetCurrency(currencyCode);
        (counter.from, counter.to) = (amount - delta, amount);
        counter.Restart();
    }

    // A count that was cut short by leaving the screen would go on towards its old amount.
    static void ShowAtOnce(Label label, TweenText counter, long amount)
    {
        counter.Enabled = false;
        counter.from = amount;
        label.Text = $"{amount}";
    }

    /// <summary>
    /// Shows a cell for each unit of capacity, or of the amount if that is larger: 7 units in a
    /// tank of 5 light up seven cells, as far as the view has them. The amount is set before
    /// FuelUsed is called.
    /// </summary>
    static void ShowTank(FuelView view, int amount, int capacity, int delta)
    {
        for (int i = 0; i < view.fuelCells.Length; i++)
            view.fuelCells[i].Node.Active = i < Math.Max(capacity, amount);
        view.SetAmount(amount);
        if (delta < 0)
            view.FuelUsed(amount);
    }
}
