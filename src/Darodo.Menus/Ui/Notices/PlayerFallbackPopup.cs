/*
 * Shows the compensation when enabled and pays it out in GiveCompensation, which then settles the
 * fallback and announces the closing.
 */
namespace Darodo.Menus;

/// <summary>Pays the player for a profile of the older game that could not be carried over.</summary>
public sealed class PlayerFallbackPopup : MenuPanel<PlayerFallbackPopup>
{
    public Label l_compensation = null!;

    public static event Action? fallBackClosed;

    public void GiveCompensation()
    {
        var profile = UserSettings.Instance;
        int compensation = profile.GetProfileFallbackCompensation();
        // Pays only while the balance still equals tutPrem exactly. With any other balance, or a
        // compensation of 0, nothing is credited, but the fallback is settled all the same.
        if (compensation > 0 && profile.Credits == GlobalClass.Instance.globals.tutPrem)
            profile.GiveCurrency(compensation, UserSettings.CreditsCode, "faucet_fallback", "compensation");
        profile.HandleProfileFallback();
        fallBackClosed?.Invoke();
    }

    protected override void OnEnabled()
    {
        l_compensation.Text = $"{UserSettings.Instance.GetProfileFallbackCompensation()}";
        base.OnEnabled();
    }
}
