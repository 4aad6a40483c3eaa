namespace Darodo.Menus;

/// <summary>A button that moves the tutorial on: at once, or with a fading switcher beside it, at the moment of the switch.</summary>
public sealed class TutorialNextStep : Component
{
    SwitchUIPanel? Switcher => Node.Get<SwitchUIPanel>();

    public void Clicked()
    {
        if (Switcher is null)
            Advance();
    }

    protected override void OnEnabled() => Switcher?.panelChanged += Advance;

    protected override void OnDisabled() => Switcher?.panelChanged -= Advance;

    static void Advance() => TutorialPanel.instance?.NextStep();
}
