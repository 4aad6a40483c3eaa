namespace Darodo.Menus;

/// <summary>The place of one boss's card on the chapter intro, with the cross that marks a beaten boss.</summary>
public sealed class CardCellBoss : Component
{
    /// <summary>Has an alpha and a scale tween, at whose end <see cref="AnimationFinished"/> is called.</summary>
    public Node krisCross = null!;

    public static event Action? animationStarted;
    public static event Action? animationFinished;

    public void ShowCross(bool withAnimation, CardInfo card)
    {
        if (withAnimation)
            StartRoutine(Stamp(card));
        else
            MarkDefeated(card);
    }

    public void AnimationFinished() => animationFinished?.Invoke();

    /// <summary>Slides the row until this cell is in the middle.</summary>
    public void Centre(float strength) =>
        PanelSpring.Start(Node.GetAbove<Panel>()!, new(-Node.LocalPosition.X, 0, 0), strength);

    IEnumerable<Wait> Stamp(CardInfo card)
    {
        yield return Wait.Seconds(0.1f);
        Centre(strength: 100);
        yield return Wait.Seconds(0.55f);
        animationStarted?.Invoke();
        MarkDefeated(card);
        krisCross.GetAll<Tween>().ForEach(tween => tween.Restart());
    }

    void MarkDefeated(CardInfo card)
    {
        card.ShowOrangeHeader(Strings.Instance.get_u("DEFEATED") + "!");
        krisCross.Active = true;
    }
}
