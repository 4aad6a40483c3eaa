namespace Darodo.Racing;

/// <summary>The button that turns the view.</summary>
public sealed class GUICamera : Component
{
    protected override void OnClicked() => SceneManager.Instance?.MainCamera.Next();
}
