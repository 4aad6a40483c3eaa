namespace Darodo.Menus;

/// <summary>Opens and closes a popup through the alpha tween beside it, whose end must call <see cref="TweenEnded"/>.</summary>
public sealed class PopupAction : Component
{
    bool isUnfading;

    AlphaTween? ta_tween => Node.Get<AlphaTween>();

    public void Open()
    {
        Node.Active = isUnfading = true;
        ta_tween?.Restart();
    }

    public void Close()
    {
        isUnfading = false;
        if (ta_tween is not { } fade)
        {
            Node.Active = false;
            return;
        }
        fade.Rewind();
    }

    public void TweenEnded()
    {
        if (!isUnfading)
            Node.Active = false;
    }

    protected override void OnEnabled() => isUnfading = true;
}
