namespace Darodo.Spare;

/// <summary>A button that toggles the global forward value.</summary>
public sealed class GUIPause2 : Component
{
    protected override void OnClicked() =>
        GlobalClass.Instance.forwardValue = GlobalClass.Instance.forwardValue == 1 ? -10 : 1;
}
