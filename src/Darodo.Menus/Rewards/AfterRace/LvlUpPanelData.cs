/*
 * Adds the player's level, avatar and sum of credits to the level-up cards. The page property
 * decides which of three nodes is visible, and OnEnabled resets it to the cards. CollectClicked
 * steps from chips to refill and closes the screen from the other pages.
 */
namespace Darodo.Menus;

/// <summary>The rewards of a new player level.</summary>
public sealed class LvlUpPanelData() : LevelUpScreen<LvlUpPanelData>("_level_up", Source)
{
    /// <summary>The screen opens on its cards, and play never turns it to the other two.</summary>
    public enum Page
    {
        LvlUp,
        CollectChips,
        Refill,
    }

    public const string Source = "faucet_levelup_skill";

    public Label l_level = null!;
    public Sprite s_avatar = null!;
    public Node collectChipsPage = null!;
    public Label l_chips = null!;
    public Node refillPage = null!;
    public string ac_refill = "refill";
    public string ac_collect = "collect";

    /// <summary>The offer of a full tank was taken.</summary>
    public static event Action? refill;

    /// <summary>
    /// Sets the three nodes together, so just one of them is active after an assignment.
    /// </summary>
    public Page page
    {
        get;
        set
        {
            field = value;
            cardRow.Active = value == Page.LvlUp;
            collectChipsPage.Active = value == Page.CollectChips;
            refillPage.Active = value == Page.Refill;
        }
    }

    public override void CollectClicked()
    {
        // Moves on without closing; only the next click reaches the base method.
        if (page == Page.CollectChips)
        {
            page = Page.Refill;
            UiSounds.Play(ac_collect);
            return;
        }
        if (page == Page.Refill)
        {
            Fuel2.Refill();
            refill?.Invoke();
        }
        base.CollectClicked();
        UiSounds.Play(ac_refill);
    }

    protected override void OnEnabled()
    {
        page = Page.LvlUp;
        base.OnEnabled();
    }

    protected override List<Item> Rewards() => Economy.Instance.GenerateSkillUpItems(PlayerLevel.Level);

    /// <summary>
    /// Fills the tank whatever the number of units.
    /// </summary>
    protected override void GiveFuel(int units) => Fuel2.Refill();

    protected override void InitCards()
    {
        // Levels count from 0, so level 4 is shown as 5.
        l_level.Text = string.Format(Strings.Instance.get_u("_level_0_racer"), PlayerLevel.Level + 1);
        s_avatar.SpriteName = PictureNames.AvatarOf(UserSettings.Instance.Avatar);
        base.InitCards();
        // Needs the base call first, since that is what fills items.
        l_chips.Text = $"+{items.Where(item => item.name == Currencies.Credits).Sum(item => item.amount)}";
    }
}
