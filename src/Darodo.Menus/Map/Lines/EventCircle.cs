/*
 * Draws one stop: Init sets its line, tick and colours, and the other methods add a button, the
 * tick animation or the pulse afterwards.
 */
namespace Darodo.Menus;

/// <summary>One stop on a line of events, joined to the stop before it.</summary>
public sealed class EventCircle : Component
{
    public Sprite s_circle = null!;

    /// <summary>With its pivot on the left.</summary>
    public Sprite s_line = null!;
    public Node s_check = null!;
    public Node s_pulse = null!;
    public Node t_eventHolder = null!;
    public TweenSpriteFill tsf_check = null!;

    public void Init(int id, bool racePassed, bool is_active, EventCircle? previous)
    {
        s_line.Node.Active = previous is not null;
        if (previous is not null)
        {
            // The line starts here and points back: with the previous stop 300 to the left, it is
            // 300 wide and turned by 180 degrees.
            var back = previous.Node.LocalPosition - Node.LocalPosition;
            s_line.Width = (int)back.Length();
            s_line.Node.LocalEuler = new(0, 0, MathF.Atan2(back.Y, back.X) * Maths.RadiansToDegrees);
        }
        s_check.Active = racePassed;
        if (is_active)
            return;
        s_circle.Color = s_line.Color = new(0.5f, 0.5f, 0.5f, 1);
        // Set after the colour, whose alpha of 1 would overwrite it.
        s_line.Alpha = 0.5f;
    }

    public void AddEvent(Node eventButton)
    {
        t_eventHolder.Active = true;
        eventButton.SetParent(t_eventHolder, keepWorldPose: false);
        eventButton.LocalPosition = Vector3.Zero;
    }

    public void AnimateCheck()
    {
        // Init leaves the tick of the current event hidden.
        s_check.Active = true;
        tsf_check.Restart();
    }

    public void Pulse() => s_pulse.Active = true;
}
