namespace Darodo.Developer;

/// <summary>A tester's button that only logs its click.</summary>
public sealed class Button_Gorace : Component
{
    protected override void OnClicked() => Log.Info("GARAGE");
}
