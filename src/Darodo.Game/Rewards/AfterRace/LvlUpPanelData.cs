/*
 * Supplies the level-up screen with what is particular to a new player level: header, avatar,
 * rewards, fuel and sound. The shared flow stays in LevelUpScreen, whose methods are overridden
 * here.
 */
namespace Darodo.Game;

/// <summary>The rewards of a new player level.</summary>
public sealed class LvlUpPanelData() : LevelUpScreen<LvlUpPanelData>("_level_up", Source)
{
    public const string Source = "faucet_levelup_skill";

    public Label l_level = null!;
    public Sprite s_avatar = null!;
    public string ac_refill = "refill";

    /// <summary>Belongs to a refill offer, which this screen never makes.</summary>
    public static event Action? refill
    {
        add { }
        remove { }
    }

    public override void CollectClicked()
    {
        base.CollectClicked();
        MenuSounds.Play(ac_refill);
    }

    protected override List<Item> Rewards() => Economy.Instance.GenerateSkillUpItems(PlayerLevel.Level);

    /// <summary>
    /// Ignores the number of units and refills instead.
    /// </summary>
    protected override void GiveFuel(int units) => Fuel2.Refill();

    protected override void InitCards()
    {
        // The stored level is one below the one shown: 4 reads as 5.
        l_level.Text = string.Format(Strings.Instance.get_u("_level_0_racer"), PlayerLevel.Level + 1);
        s_avatar.SpriteName = MenuPictures.AvatarOf(UserSettings.Instance.Avatar);
        base.InitCards();
    }
}
