namespace Darodo.Menus;

/// <summary>The crate that lands on the opening panel, waits for a click, and bursts into its cards.</summary>
public sealed class CrateAnimation : Component
{
    const float ShakeSeconds = 0.38f; // to the clang in the sound

    public OpenCratePanel panel = null!;
    public Node classicCrate = null!;
    public Node premiumCrate = null!;
    public Node crate = null!;
    public Node underCrate = null!;
    public Node openCrateButton = null!;

    /// <summary>The light that pours out.</summary>
    public Node starOverCrate = null!;
    public AlphaTween whiteScreen = null!;
    public Tween[] landing = [];
    public Tween[] shaking = [];
    public Tween[] bursting = [];

    public void ShowCrate(bool premium)
    {
        (classicCrate.Active, premiumCrate.Active) = (!premium, premium);
        foreach (var tween in shaking.Concat(bursting))
        {
            tween.Enabled = false;
            tween.ResetToStart();
        }
        OpenCratePanel.crateIsAnimating = panel.Node.Active = crate.Active = true;
        StartRoutine(Land());
    }

    public void OpenCrate()
    {
        openCrateButton.Active = false;
        StartRoutine(OpenCrateRoutine());
    }

    static float Play(Tween[] tweens)
    {
        Array.ForEach(tweens, tween => tween.Restart());
        return tweens.Max(tween => tween.Delay + tween.Duration);
    }

    IEnumerable<Wait> Land()
    {
        UiSounds.Play("popup");
        yield return Wait.Seconds(Play(landing));
        underCrate.Active = openCrateButton.Active = true;
    }

    IEnumerable<Wait> OpenCrateRoutine()
    {
        UiSounds.Play("crate");
        Play(shaking);
        yield return Wait.Seconds(ShakeSeconds);
        starOverCrate.Active = whiteScreen.Node.Active = true;
        whiteScreen.Restart();
        yield return Wait.Seconds(Math.Max(Play(bursting), whiteScreen.Delay + whiteScreen.Duration));
        underCrate.Active = crate.Active = starOverCrate.Active = false;
        // The cards are laid out behind the flash, so that it fades to them.
        panel.InitCards();
        whiteScreen.Rewind();
    }
}
