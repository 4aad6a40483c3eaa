/*
 * Switches a tab between its normal, locked, loading and cheater looks. The setters for these go
 * through SetNormal before adding their own marks, so the last call wins; the connection and event
 * marks are set apart from them.
 */
namespace Darodo.Menus;

/// <summary>A tab at the foot of the races map.</summary>
public partial class ModeButton : Component
{
    public Label l_caption = null!;
    public Sprite s_icon = null!;
    public Sprite s_lock = null!;
    public Node? s_loading;
    public Node t_events = null!;
    public Label l_events = null!;
    public Node? t_no_connection;
    public Node? t_cheater;
    public Color lockedColor = new(0.2f, 0.2f, 0.2f, 1);

    bool isLocked;
    bool isLoading;

    public bool IsLocked() => isLocked;

    public void SetNormal()
    {
        s_icon.Node.Active = true;
        s_lock.Node.Active = isLocked = isLoading = false;
        s_loading?.Active = false;
        t_cheater?.Active = false;
    }

    public void SetLocked(bool locked)
    {
        SetNormal();
        s_icon.Node.Active = !locked;
        s_lock.Node.Active = isLocked = locked;
        l_caption.Color = locked ? lockedColor : Color.White;
    }

    public void SetIsLoading(bool loading)
    {
        SetNormal();
        isLoading = loading;
        s_loading?.Active = loading;
        // SetNormal does not touch the HitBox, so a loading tab takes clicks again only after this
        // method is called with false.
        s_icon.Node.Active = Node.Require<HitBox>().Enabled = !loading;
    }

    public void SetIsCheater(bool cheater)
    {
        SetNormal();
        t_cheater?.Active = cheater;
    }

    public void SetConnected(bool isConnected) => t_no_connection?.Active = !isConnected;

    public void SetEvents(int events)
    {
        // The lock is read at this moment, so SetLocked has to come before SetEvents.
        t_events.Active = events > 0 && !isLocked;
        l_events.Text = $"{events}";
    }
}
