/*
 * Draws one line of the ranking: place, name, flag, avatar, power and, for the player, a tip.
 * EventInfoPanel places the line, calls Init, adjusts it for drivers or time trials and lets it
 * Appear. Later changes go through UpdateData and MoveTo, which animate from what is already
 * shown. The advice codes come from EventInfoPanel.
 */
using static Darodo.Menus.EventInfoPanel;

namespace Darodo.Menus;

/// <summary>One participant's line in an event's ranking.</summary>
public sealed class PvpPlayerData : Component
{
    public delegate void TipAction(string tipType);

    /// <summary>
    /// Names of up to 18 characters are shown whole; a longer one is cut to its first 11 plus three
    /// dots, 14 in total.
    /// </summary>
    const int LongestName = 18;
    const int ShortenedName = 11;
    const float MoveDelay = 0.6f;

    public Label l_id = null!;
    public Label l_name = null!;
    public Label l_power = null!;
    public Label l_recommendation = null!;
    public Label l_recommendation_car = null!;
    public Label l_recommendation_weapon = null!;
    public Label l_timetrial = null!;
    public Sprite s_flag = null!;
    public Sprite s_avatar = null!;
    public Sprite s_bg = null!;
    public Node s_power = null!;
    public Node s_blink = null!;
    public TweenText tt_power = null!;
    public AlphaTween ta_tween = null!;
    public PositionTween tp_tween = null!;
    public Node t_recommendation = null!;
    public Node t_recommendation_car = null!;
    public Node t_recommendation_weapon = null!;
    public Sprite s_power_triangle = null!;
    public AlphaTween ta_power_triangle = null!;
    public AlphaTween ta_blink = null!;
    public ColorTween tc_bg = null!;
    public EventInfoPanel? eventInfoPanel;

    /// <summary>
    /// The whole-number power now on the label, from which the next change is counted.
    /// </summary>
    int shownPower;

    public static event TipAction? action;

    public void Init(
        int id,
        string? name,
        string? flag,
        int avatar,
        float power,
        bool isPlayer,
        int n_recommendation
    )
    {
        ShowId(id);
        // The fraction is dropped, so 123.9 is shown and remembered as 123.
        l_power.Text = $"{shownPower = (int)power}";
        l_name.Text =
            string.IsNullOrEmpty(name) ? "-"
            : name.Length > LongestName ? name[..ShortenedName] + "..."
            : name;
        s_flag.SpriteName = PictureNames.FlagOf(flag ?? UserSettings.Unset);
        s_avatar.SpriteName = PictureNames.AvatarOf(avatar);
        // Zero marks a slot without a participant. The test uses the unrounded power, so 0.4 shows
        // as 0 and the line stays visible.
        if (power == 0)
            ShowEmpty();
        if (!isPlayer)
            return;
        s_bg.Alpha = 0.32f;
        ShowRecommendation(n_recommendation, power);
        s_blink.Active = true;
        ta_blink.Restart();
        // Copied before the restart, so that the background's colour change starts together with
        // the blink.
        tc_bg.Delay = ta_blink.Delay;
        tc_bg.Restart();
    }

    public void UpdateData(int id, int power, bool isPlayer)
    {
        ShowId(id);
        // The place is updated for anyone, but the power animation is for the player and needs a
        // real change.
        if (!isPlayer || power == shownPower)
            return;
        bool gained = power > shownPower;
        // Must be read before shownPower is overwritten below. Going from 120 to 135 counts up
        // between the two with a green triangle; a loss turns it upside down and red.
        tt_power.from = shownPower;
        tt_power.to = power;
        shownPower = power;
        tt_power.Restart();
        s_power_triangle.Node.Active = true;
        s_power_triangle.Node.LocalEuler = new(0, 0, gained ? 0 : 180);
        s_power_triangle.Color = gained ? new(0, 1, 0, 1) : new(1, 0, 0, 1);
        ta_power_triangle.Restart();
    }

    public void ShowRecommendation(int code, float power)
    {
        var texts = Strings.Instance;
        var advisor = SeasonController.RaceAdvisor.Instance;
        // Codes 0 to 2 share one node, 3 and 4 have their own, and NoAdvice hides the three of
        // them and the text.
        t_recommendation.Active = code is >= BoosterAdvice and <= LargeUpgradeAdvice;
        t_recommendation_car.Active = code == CarAdvice;
        t_recommendation_weapon.Active = code == MinesAdvice;
        l_recommendation.Node.Active = code != NoAdvice;
        // Car and mines offers name an item and its gain over the given power; the remaining codes
        // have a fixed text, such as _recomendation_1 for a small upgrade.
        if (code == CarAdvice)
            Offer(
                l_recommendation_car,
                advisor.GetOffer_BestCarPower() - power,
                texts.get_carname(advisor.GetOffer_BestCarId()),
                "tip3_caroffer_suggested"
            );
        else if (code == MinesAdvice)
            Offer(
                l_recommendation_weapon,
                advisor.GetOffer_BestBackWeaponPower() - power,
                texts.get_weaponname(advisor.GetOffer_BestBackWeaponType()),
                "tip4_mines_suggested"
            );
        else if (code != NoAdvice)
            l_recommendation.Text = texts.get_o($"_recomendation_{code}");
    }

    /// <summary>
    /// The power is not read when there is no advice, so 0 will do.
    /// </summary>
    public void HideRecommedation() => ShowRecommendation(NoAdvice, 0);

    public void RecommendationClicked() => eventInfoPanel?.RecommendationClicked();

    public void HideFlag()
    {
        s_flag.Node.Active = false;
        // Without a flag, the avatar and name take fixed positions; repeated calls do not shift
        // them further.
        s_avatar.Node.LocalPosition = s_avatar.Node.LocalPosition with { X = -800 };
        l_name.Node.LocalPosition = l_name.Node.LocalPosition with { X = -720 };
    }

    /// <summary>
    /// Read from the first line and given to the others, to keep the icons in a column.
    /// </summary>
    public Vector3 GetPowIconPos() => s_power.LocalPosition;

    public void SetPowIconPos(Vector3 position) => s_power.LocalPosition = position;

    public void SetAIAvatar(int car) => s_avatar.SpriteName = MapWords.DriverSprite((CarIDs)car);

    public void SetTimeTrial(float time)
    {
        l_timetrial.Text = Strings.fromTime(time);
        // Init does not touch this label; a line gets its target time by this call.
        l_timetrial.Node.Active = true;
    }

    /// <summary>
    /// Fades the line in while it moves up 30 units into its slot: for a slot at y -88 it starts at
    /// -118. The delays are set before the restarts that use them.
    /// </summary>
    public void Appear(Vector3 slot, float delay)
    {
        (tp_tween.From, tp_tween.To) = (slot - new Vector3(0, 30, 0), slot);
        tp_tween.Delay = ta_tween.Delay = delay;
        tp_tween.Restart();
        ta_tween.Restart();
    }

    public void MoveTo(int id, Vector3 slot)
    {
        // The new place is shown at once, whereas the movement waits for MoveDelay.
        ShowId(id);
        tp_tween.Delay = MoveDelay;
        tp_tween.PlayTo(slot, tp_tween.Duration);
    }

    void ShowId(int id) => l_id.Text = $"[66ffff]#[-] {id}";

    void ShowEmpty()
    {
        // A faint background remains to mark the free slot. Init does not switch the hidden parts
        // on again, so a line emptied here is to be replaced, not refilled.
        s_bg.Alpha = 0.09f;
        l_id.Node.Active =
            l_name.Node.Active =
            l_power.Node.Active =
            s_power.Active =
            s_avatar.Node.Active =
            s_flag.Node.Active =
                false;
    }

    void Offer(Label gainLabel, float gain, string name, string tip)
    {
        // The gain is rounded down so as not to promise too much: 17.8 becomes 17.
        gainLabel.Text = $"+ {Maths.Floor(gain)}";
        l_recommendation.Text = $"{name} {Strings.Instance.get_o("recommended")}";
        l_recommendation.Node.LocalPosition = l_recommendation.Node.LocalPosition with { X = 100 };
        // Raised whenever an offer is put on the line; EventInfoPanel raises its own action when
        // the offer is tapped.
        action?.Invoke(tip);
    }
}
