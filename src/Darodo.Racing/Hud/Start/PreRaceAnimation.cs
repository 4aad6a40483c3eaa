/*
 * Init fills in the card's texts, difficulty colour and mode emblem, and enabling the component
 * then plays the card by giving the pieces staggered delays. The circles come first, then the two
 * comb groups, with lines and texts starting while the combs grow. Init has to come before the
 * enabling, since OnEnabled restarts the emblem's fade only if ta_active is set.
 */
namespace Darodo.Racing;

/// <summary>The card that names the mode and its difficulty before the countdown.</summary>
public sealed class PreRaceAnimation : Component
{
    public AlphaTween[] tweens_alpha_comb1 = [];
    public ScaleTween[] tweens_scale_comb1 = [];
    public AlphaTween[] tweens_alpha_comb2 = [];
    public ScaleTween[] tweens_scale_comb2 = [];
    public AlphaTween[] tweens_alpha_circles = [];
    public ScaleTween[] tweens_scale_circles = [];
    public RotationTween[] tweens_rot_circles = [];
    public AlphaTween[] tweens_alpha_lines = [];
    public AlphaTween[] tweens_alpha_texts = [];
    public AlphaTween ta_bg = null!;
    public Label l_mode = null!;
    public Label l_difficulty = null!;
    public Label l_description = null!;
    public Sprite s_difficulty_bg = null!;

    /// <summary>The fade of each mode's emblem, whose node starts inactive.</summary>
    public Dictionary<RaceType, AlphaTween> modeEmblems = [];
    public Color c_easy,
        c_medium,
        c_hard,
        c_extreme;
    public float circle_delay = 0.4f;
    public float comb_duration = 0.4f;
    public float circle_duration = 0.3f;
    public float line_duration = 0.1f;

    AlphaTween? ta_active;

    public void Init(SeasonController.RaceEvent raceEvent)
    {
        int difficulty = SeasonController.RaceAdvisor.Instance.GetDifficultyIndex();
        // The index runs from hardest to easiest, 0 to 3; any other value shows red.
        s_difficulty_bg.Color = difficulty switch
        {
            0 => c_extreme,
            1 => c_hard,
            2 => c_medium,
            3 => c_easy,
            _ => Color.Red,
        };
        l_mode.Text = Strings.Instance.get_modename(raceEvent.raceMode);
        l_difficulty.Text = Strings.Instance.getDifficultyName(difficulty);
        l_description.Text = Strings.Instance.get_modedescription(raceEvent.raceMode);
        // A mode without an emblem leaves this null, and the card plays without one.
        ta_active = modeEmblems.GetValueOrDefault(raceEvent.raceMode);
        ta_active?.Node.Active = true;
    }

    protected override void OnEnabled()
    {
        // The alpha array sets the count, so the scale and rotation arrays must be at least as
        // long.
        for (int i = 0; i < tweens_alpha_circles.Length; i++)
        {
            float delay = Appear(tweens_alpha_circles[i], tweens_scale_circles[i], 0.04f * i, circle_duration);
            var turn = tweens_rot_circles[i];
            // About four circles in ten start turned by up to 180 degrees either way; the others
            // start at 0.
            turn.From = new(0, 0, Rng.Fraction() > 0.6f ? Rng.Float(-180, 180) : 0);
            Play(turn, delay, circle_duration + 0.3f);
        }
        for (int i = 0; i < tweens_alpha_comb1.Length; i++)
            Appear(tweens_alpha_comb1[i], tweens_scale_comb1[i], 0.02f * i + circle_delay, comb_duration);
        // The second group starts 0.4 after the first: at the default values its first piece
        // begins at about 0.8, just as the first piece of the other group ends.
        for (int i = 0; i < tweens_alpha_comb2.Length; i++)
            Appear(
                tweens_alpha_comb2[i],
                tweens_scale_comb2[i],
                0.02f * i + circle_delay + 0.4f,
                comb_duration
            );
        // Lines start at 0.6, 0.8, 1.0 and texts at 0.6, 0.9, 1.2, so the texts fall further
        // behind with each step.
        for (int i = 0; i < tweens_alpha_lines.Length; i++)
            Play(tweens_alpha_lines[i], 0.2f * i + 0.6f, line_duration);
        for (int i = 0; i < tweens_alpha_texts.Length; i++)
            Play(tweens_alpha_texts[i], 0.3f * i + 0.6f, line_duration);
        ta_bg.Restart();
        ta_active?.Restart();
    }

    /// <summary>Returns the delay with the jitter that it added.</summary>
    static float Appear(Tween fade, Tween growth, float delay, float duration)
    {
        // Adds up to 0.02, shared by fade and growth so that the two stay in step; the circles
        // pass the result on to their turn as well.
        delay += 0.02f * Rng.Fraction();
        Play(fade, delay, duration);
        Play(growth, delay, duration);
        return delay;
    }

    static void Play(Tween tween, float delay, float duration)
    {
        tween.Delay = delay;
        tween.Duration = duration;
        tween.Restart();
    }
}
