/*
 * Fills one block of labels through three Init overloads: for a car part, for a weapon, or for a
 * car in the shop. The first two run ShowStage, ShowCaption, ShowStat and ShowPower, and ShowStage
 * must come first because it picks the gainColor that Gain writes into the later suffixes.
 * ShowStat and ShowPower store their figures in old_stat and old_cp, from which the next update
 * counts up. Labels that a screen does not have stay null and are skipped.
 */
namespace Darodo.Menus;

/// <summary>The stat block of the garage: a part's or a weapon's figures with the next stage's gains, or a car's in the shop.</summary>
public sealed class StatsView : Component
{
    const string sc_green = "80ff0f",
        sc_red = "ff4000";
    const int WeaponIcon = 5;

    static readonly Color c_green = new(0.5f, 1, 0.058f);

    public Color c_grey = new(0.32f, 0.32f, 0.32f);
    public Label l_car_power = null!;

    // On the upgrade screens.
    public Label? l_stage;
    public Label? l_stage_next;
    public Label? l_stat;
    public Label? l_stat_caption;
    public Sprite? s_triangle;
    public TweenText? tt_stat;
    public TweenText? tt_car_power;

    /// <summary>Shield, health, ram, speed, nitro, damage.</summary>
    public Node[] tat_icons = [];
    public string textSound = "count_up";

    // In the car shop.
    public Label? l_car_name;
    public Label? l_car_grade;
    public Label? l_collectables;
    public Sprite? s_car_grade_bg;
    public Node? t_collectable;

    /// <summary>
    /// Raw points, not display units; ShowStat converts them when the next count starts.
    /// </summary>
    int old_stat;
    int old_cp;
    string gainColor = "";

    static UserSettings Profile => UserSettings.Instance;

    /// <param name="update">Counts up from the figures shown last.</param>
    public void Init(
        bool maxed,
        CarParts car_part,
        int current_points,
        string effect_name,
        float car_pwr_difference,
        bool update
    )
    {
        ShowStage(Stages.Of(car_part), maxed, CarUpgradePanel.CheckIfCanUprade(car_part));
        // The icon index runs against the enum: Shield gives 0, and the part one value below it
        // gives 1.
        ShowCaption(effect_name, icon: CarParts.Shield - car_part);
        // A null gain drops the suffix, so a maxed part shows its bare figure.
        ShowStat(car_part, current_points, maxed ? null : Stages.Gain(car_part), update);
        ShowPower(maxed ? null : car_pwr_difference, update);
    }

    public void Init(
        WeaponType weapon,
        int current_points,
        string effect_name,
        float car_pwr_difference,
        int bullets,
        bool update
    )
    {
        // A weapon's stages have no end, so the next stage stays visible.
        ShowStage(Stages.Of(weapon), maxed: false, WeaponUpgradePanel.CheckIfCanUprade(weapon));
        ShowCaption(Strings.Instance.get_u("dmg"), WeaponIcon);
        ShowStat(CarParts.None, current_points, Stages.Gain(weapon), update);
        ShowPower(car_pwr_difference, update);
    }

    /// <summary>
    /// Compares the car with the one in use. With powers of 150 and 120 the label reads
    /// "150[80ff0f]+30[-]"; the car in use itself gets a grey "+0".
    /// </summary>
    public void Init(CarIDs car)
    {
        float power = (float)Profile.PowerOf(car),
            difference = power - (float)Profile.PowerOf(Profile.CarID);
        string color = difference switch
        {
            > 0 => sc_green,
            < 0 => sc_red,
            _ => sc_grey,
        };
        // A negative difference brings its own minus sign, so a plus is written just for zero and
        // above.
        l_car_power.Text =
            $"{Maths.Floor(power)}[{color}]{(difference < 0 ? "" : "+")}{Maths.Floor(difference)}[-]";

        t_collectable?.Active = CarsPanel.StatusOf(car) == CarStatus.InPieces;
        var (held, needed) = CarsPanel.BlueprintsOf(car);
        l_collectables?.Text = $"{held}/{needed}";

        var grade = Items.Instance.carClassMgr.GetCarClassInfo(car);
        l_car_name?.Text = Strings.Instance.get_carname(car);
        l_car_grade?.Text = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
        if (CarsPanel.instance is { } shop)
            s_car_grade_bg?.Color = shop.gradeColors[grade.carClass];
    }

    string sc_grey => MyTools.ColorToHex(c_grey);

    void ShowStage(int stage, bool maxed, bool ready)
    {
        gainColor = ready ? sc_green : sc_grey;
        // Stages count from 0 inside and from 1 on screen: stage 3 reads "4", with "5" as the
        // next.
        l_stage?.Text = $"{stage + 1}";
        l_stage_next?.Text = $"{stage + 2}";
        foreach (var next in (Widget?[])[s_triangle, l_stage_next])
        {
            next?.Color = ready ? c_green : c_grey;
            next?.Node.Active = !maxed;
        }
    }

    void ShowCaption(string caption, int icon)
    {
        l_stat_caption?.Text = caption;
        // An index outside the array hides every icon.
        for (int i = 0; i < tat_icons.Length; i++)
            tat_icons[i].Active = i == icon;
    }

    void ShowStat(CarParts part, int points, int? gain, bool update)
    {
        string unit = Stages.UnitOf(part);
        string Figure(int figure) => Strings.shortenNumber(Stages.InUnits(part, figure), floor: false) + unit;

        string suffix = gain is null ? "" : Gain(Figure(gain.Value));
        tt_stat?.floor = part != CarParts.Nitro;
        // Both ends are converted with the unit of the part shown now, so update suits a repeat of
        // the same part, not a change to another.
        var (from, to) = (Stages.InUnits(part, old_stat), Stages.InUnits(part, points));
        // Once a count has started, the tween writes the label, so the text is set here just when
        // no count runs.
        if (!Count(tt_stat, update, from, to, unit + suffix))
            l_stat?.Text = Figure(points) + suffix;
        old_stat = points;
    }

    void ShowPower(float? gain, bool update)
    {
        // Reads the power of the car in use from the profile, so a deal must be booked before the
        // block is refreshed.
        int power = Maths.Floor((float)Profile.PowerOf(Profile.CarID));
        // The cast cuts off the fraction: 12.9 shows as "+12".
        string suffix = gain is null ? "" : Gain($"{(int)gain}");
        // The sound hangs on the power count alone, so an update that counts both figures plays it
        // once.
        if (Count(tt_car_power, update, old_cp, power, suffix))
            CallAfter(1, () => UiSounds.Play(textSound));
        else
            l_car_power.Text = power + suffix;
        old_cp = power;
    }

    /// <summary>
    /// Wraps the amount in colour markup: "12" becomes "[80ff0f]+12[-]" when the stage is ready.
    /// </summary>
    string Gain(string amount) => $"[{gainColor}]+{amount}[-]";

    /// <summary>Starts the count, or else stops one under way, which would write over the new figure.</summary>
    static bool Count(TweenText? tween, bool update, float from, float to, string suffix)
    {
        tween?.Enabled = false;
        if (tween is null || !update)
            return false;
        tween.from = from;
        tween.to = to;
        tween.suffix = suffix;
        tween.Restart();
        return true;
    }
}
