namespace Darodo.Racing;

/// <summary>An on-screen trigger.</summary>
public sealed class GUIFire : Component
{
    /// <summary>1 and 3 fire the front weapon, 2 the back one.</summary>
    public int _id = 1;

    protected override void OnPressed(bool down)
    {
        if (_id == 2)
            guicontrollers.Instance?.FireBack(down);
        else if (_id is 1 or 3)
            guicontrollers.Instance?.FireForward(down);
    }
}
