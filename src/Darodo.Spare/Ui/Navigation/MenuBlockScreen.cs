namespace Darodo.Spare;

/// <summary>Keeps a blocking node active for as long as it is enabled itself.</summary>
public sealed class MenuBlockScreen : Component
{
    public Node? screenColliderObj;

    protected override void OnEnabled() => screenColliderObj?.Active = true;

    protected override void OnDisabled() => screenColliderObj.IfAlive()?.Active = false;
}
