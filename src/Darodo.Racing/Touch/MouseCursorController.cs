namespace Darodo.Racing;

/// <summary>Hides the pointer on a touch screen.</summary>
public sealed class MouseCursorController : Component
{
    protected override void OnStart()
    {
        if (GlobalClass.Instance.DeviceIsMobile())
            App.Current.PointerVisible = false;
    }
}
