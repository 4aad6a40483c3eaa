namespace Darodo.Spare;

/// <summary>A group of buttons for a game pad to step through. Menus are for the mouse, so nothing reads these records.</summary>
public class PadControls : Component
{
    public Button[] buttons = [];
    public Sprite? s_selection;
    public int selectedBut;
    public bool butPressed;
    public bool isActive;
    public HitBox? currentCollider;
    public MoveToVisible? moveToVisible;
    public bool inited;
}
