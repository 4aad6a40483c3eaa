namespace Darodo.Menus;

/// <summary>Shows what a video has earned. Whoever opens it sets the amount and the currency's picture first.</summary>
public sealed class ThxForWatchingAdCurrency : Component
{
    public int amount;
    public Label amount_label = null!;
    public Node creditSprite = null!;
    public Node cashSprite = null!;

    /// <summary>Tells whether the reward is in credits.</summary>
    public static event Action<bool>? screenActivated;

    protected override void OnEnabled()
    {
        amount_label.Text = $"{amount}";
        screenActivated?.Invoke(creditSprite.Active);
    }
}
