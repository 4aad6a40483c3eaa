/*
 * Shows queued messages one at a time. AddMessage shows a message at once if the screen is free;
 * Show plays the tweens and starts the timer, and OnFrame or SkipMessage leads to Hide, which
 * plays them back. When tweenAlpha has finished, Faded shows the next message or clears the screen
 * and raises messagesFinished. isShowing ends when the fade-out begins, isOnScreen only when the
 * queue has run empty.
 */
namespace Darodo.Racing;

/// <summary>The queue of large two-colour messages. Its node must stay active: the end of a race waits for it to run empty.</summary>
public sealed class CenterMessage : Component
{
    const float Gap = 20;

    public float timeToShow = 2;
    public Label l_text = null!;
    public Label l_yellow_text = null!;
    public AlphaTween tweenAlpha = null!;
    public AlphaTween tweenAlpha2 = null!;
    public PositionTween tp_text = null!;
    public AlphaTween ta_bg = null!;
    public PositionTween tp_bg = null!;
    public Node s_bg = null!;
    public int textSizeNormal = 59;
    public int textSizeLarge = 96;

    readonly Queue<CenteredMessage> vMessages = [];
    float currentTime;
    bool isShowing;
    bool isOnScreen;

    public event Action? messagesFinished;

    Tween[] Tweens =>
        s_bg.Active ? [tweenAlpha, tweenAlpha2, ta_bg, tp_bg, tp_text] : [tweenAlpha, tweenAlpha2];

    /// <param name="text1">The left part.</param>
    public void AddMessage(string text1, string text2, bool whiteFirst, bool largeText, bool withBg)
    {
        // Messages for an inactive node are dropped, not queued.
        if (!Node.ActiveInTree)
            return;
        vMessages.Enqueue(new(text1, text2, whiteFirst, largeText, withBg));
        if (!isOnScreen)
            Show(vMessages.Dequeue());
    }

    public void SkipMessage()
    {
        if (isShowing)
            Hide();
    }

    /// <summary>A rough figure that leaves out the message on screen.</summary>
    public float GetTimeRemaining() => (timeToShow + 2 * tweenAlpha.Duration) * vMessages.Count + 1;

    protected override void OnFrame()
    {
        if (isShowing && (currentTime -= Clock.Delta) <= 0)
            Hide();
    }

    void Show(CenteredMessage currentMessage)
    {
        if (!l_text.IsAlive() || !l_yellow_text.IsAlive())
        {
            TqDebug.LogError("CenterMessage - Null label bug.");
            return;
        }
        var (left, right) = currentMessage.whiteFirst ? (l_text, l_yellow_text) : (l_yellow_text, l_text);
        left.FontSize = right.FontSize = currentMessage.largeText ? textSizeLarge : textSizeNormal;
        (left.Text, right.Text) = (currentMessage.whiteMessage, currentMessage.yellowMessage);
        // Must follow the size and the texts, since the widths of the labels depend on them.
        ArrangeText.Join(left, right, Gap);

        left.Enabled = right.Enabled = isShowing = isOnScreen = true;
        currentTime = timeToShow;
        // Must be set before Tweens is read, which picks the background's tweens by it. Hide then
        // plays back the same set.
        s_bg.Active = currentMessage.withBg;
        foreach (var tween in Tweens)
            tween.Restart();
    }

    void Hide()
    {
        // Cleared first, so that neither the timer nor SkipMessage hides the message again during
        // its fade.
        isShowing = false;
        // Added here for one call only, so that the end of the fade-in does not count as the end
        // of the message.
        tweenAlpha.Finished.AddOnce(Faded);
        foreach (var tween in Tweens)
            tween.PlayBack();
    }

    void Faded()
    {
        if (vMessages.TryDequeue(out var next))
        {
            Show(next);
            return;
        }
        // isOnScreen is cleared before the event, so a message added by a listener is shown at
        // once.
        l_text.Enabled = l_yellow_text.Enabled = isOnScreen = false;
        messagesFinished?.Invoke();
    }

    /// <summary>The first text is always the left one; the colours swap unless <paramref name="whiteFirst"/> is set.</summary>
    readonly record struct CenteredMessage(
        string whiteMessage,
        string yellowMessage,
        bool whiteFirst,
        bool largeText,
        bool withBg
    );
}
