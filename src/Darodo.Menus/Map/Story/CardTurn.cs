namespace Darodo.Menus;

/// <summary>Turns a face-down card of a chapter screen over.</summary>
static class CardTurn
{
    const float HalfSeconds = 0.2f;

    /// <param name="revealed">Runs when the card stands on its edge.</param>
    public static IEnumerable<Wait> Turn(CardInfo card, Item item, Action? revealed = null)
    {
        var turn = card.Node.Add(new RotationTween { To = new(0, 90, 0), Duration = HalfSeconds });
        turn.Restart();
        yield return Wait.Seconds(HalfSeconds);
        ShowItem(item, card);
        revealed?.Invoke();
        turn.PlayBack();
        yield return Wait.Seconds(HalfSeconds);
    }

    public static void ShowItem(Item item, CardInfo card)
    {
        card.InitItem(item, false);
        card.SetOpen(true);
        card.Deactivate();
    }
}
