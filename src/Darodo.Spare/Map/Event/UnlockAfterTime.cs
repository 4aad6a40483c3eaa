/*
 * Init notes the start, OnFrame works out the seconds left from the clock, and Unlock reveals the
 * rewards and hides this node.
 */
namespace Darodo.Spare;

/// <summary>Counts down in game time, and then gives way to an event's rewards and its accept button.</summary>
public sealed class UnlockAfterTime : Component
{
    public Label l_time = null!;
    public Node b_accept = null!;
    public Node t_reward = null!;
    public Node t_prize = null!;
    public Node t_rankings = null!;

    int duration;
    float began;
    int? shown;

    public void Init(int rTime)
    {
        duration = rTime;
        began = Clock.Now;
        // Null matches no number, so the next frame writes the label even if the seconds are the
        // same.
        shown = null;
    }

    protected override void OnFrame()
    {
        // With a duration of 10, 3.7 seconds leave 7. Zero stays on show for a full second, and
        // the unlocking comes at 11.
        int left = duration - Maths.Floor(Clock.Now - began);
        if (left < 0)
            Unlock();
        else if (left != shown)
        {
            shown = left;
            l_time.Text = Strings.SecondsToDHMS(left);
        }
    }

    void Unlock()
    {
        b_accept.Active = t_reward.Active = t_prize.Active = true;
        t_rankings.LocalPosition = new(0, -390, 0);
        Node.Active = false;
    }
}
