namespace Darodo.Spare;

/// <summary>A counter that is bound to no weapon, and so reads 0.</summary>
public class GUIAmmo : Component
{
    Label? label;

    protected override void OnStart()
    {
        label = Node.Get<Label>();
        if (label is null)
            Destroy();
    }

    protected override void OnPhysicsStep() => label?.Text = "0";
}
