/*
 * Plays the title that comes before a screen of cards. Four reward screens raise startAnimBe4Card,
 * and ShowAnimation answers by filling the labels and starting the fade-in. When that clip
 * completes, AfterAnimation queues the fade-out and starts the white flash, which hides the title
 * and raises whiteFadedIn. The subscriptions are held only while the component is enabled.
 */
namespace Darodo.Menus;

/// <summary>The title that announces a screen of cards, and the white flash behind which they are laid out.</summary>
public sealed class PanelRaceResCom : Component
{
    const string FadeIn = "Fadein";

    public Node whiteScreen = null!;
    public TitleAnimation levelUpAnim = null!;
    public Widget w_text = null!;
    public Label top_text = null!;
    public Label center_text = null!;
    public Label bottom_text = null!;
    public string sound = "level_up";

    public static event Action? whiteFadedIn;

    /// <param name="text0">Empty for a title of one line.</param>
    public void ShowAnimation(Color color, string text0, string text1)
    {
        bool twoLines = text0.Length > 0;
        top_text.Node.Active = twoLines;
        bottom_text.Node.Active = twoLines;
        center_text.Node.Active = !twoLines;
        top_text.Text = text0;
        bottom_text.Text = text1;
        center_text.Text = text1;
        levelUpAnim.Color = color;
        levelUpAnim.Node.Active = true;
        w_text.Node.Active = true;
        levelUpAnim.Play(FadeIn);
        // Added for each showing and removed in AfterAnimation, so that the end of the queued
        // fade-out does not start a second flash.
        levelUpAnim.Completed += AfterAnimation;
        var textFade = w_text.Node.Require<AlphaTween>();
        // The text waits for 30% of the clip: a clip of 2 seconds gives a delay of 0.6.
        textFade.Delay = 0.3f * levelUpAnim.LengthOf(FadeIn);
        textFade.Restart();
        UiSounds.Play(sound);
    }

    protected override void OnEnabled()
    {
        LvlUpPanelData.startAnimBe4Card += ShowAnimation;
        RankUpPanel.startAnimBe4Card += ShowAnimation;
        CarLevelUpPanel.startAnimBe4Card += ShowAnimation;
        CardsPanel.startAnimBe4Card += ShowAnimation;
    }

    protected override void OnDisabled()
    {
        LvlUpPanelData.startAnimBe4Card -= ShowAnimation;
        RankUpPanel.startAnimBe4Card -= ShowAnimation;
        CarLevelUpPanel.startAnimBe4Card -= ShowAnimation;
        CardsPanel.startAnimBe4Card -= ShowAnimation;
    }

    void AfterAnimation()
    {
        levelUpAnim.Completed -= AfterAnimation;
        levelUpAnim.Queue("Fadeout");
        StartRoutine(Flash());
    }

    IEnumerable<Wait> Flash()
    {
        var white = whiteScreen.Require<AlphaTween>();
        whiteScreen.Active = true;
        white.Restart();
        yield return Wait.Seconds(white.Duration);
        // The title goes and the listeners are told while the white is at its fullest, before it
        // plays back, so the change behind it is not seen.
        w_text.Node.Active = levelUpAnim.Node.Active = false;
        whiteFadedIn?.Invoke();
        white.PlayBack();
        yield return Wait.Seconds(white.Duration);
        whiteScreen.Active = false;
    }
}
