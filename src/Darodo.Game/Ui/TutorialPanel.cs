namespace Darodo.Game;

/// <summary>The guided introduction to the main menu.</summary>
public sealed class TutorialPanel : Component
{
    public bool WaitingForUpgrade() => false; // TODO

    public void JumpOverUpgradePart() { } // TODO
}
