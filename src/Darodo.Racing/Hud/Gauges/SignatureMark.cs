namespace Darodo.Racing;

/// <summary>Shows how near the player's signature weapon is to its next use. It is hidden until it is first told.</summary>
public sealed class SignatureMark : Component
{
    public Sprite ring = null!;
    public Node readyLook = null!;

    /// <summary>Names the weapon beside its key, until it has been used in this race.</summary>
    public Node lesson = null!;

    bool wasUsed;

    /// <param name="readiness">From 0, just used or switched off, to 1, ready.</param>
    public void Show(float readiness)
    {
        Node.Active = true;
        ring.FillAmount = readiness;
        readyLook.Active = readiness >= 1;
        wasUsed |= readiness is > 0 and < 1;
        lesson.Active = readyLook.Active && !wasUsed;
    }
}
