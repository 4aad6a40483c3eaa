namespace Darodo.Game;

/// <summary>Shows how near the player's signature weapon is to its next use. It is hidden until it is first told.</summary>
public sealed class SignatureMark : Component
{
    public Sprite ring = null!;
    public Node readyLook = null!;

    /// <param name="readiness">From 0, just used or switched off, to 1, ready.</param>
    public void Show(float readiness)
    {
        Node.Active = true;
        ring.FillAmount = readiness;
        readyLook.Active = readiness >= 1;
    }
}
