/*
 * Keeps a boss and two texts in fields and copies them to the sprite and labels in SetData, which
 * the fading base class calls once the old content has faded out.
 */
namespace Darodo.Menus;

/// <summary>A boss's portrait with two lines of text.</summary>
public sealed class BossInfo : FadingInfo
{
    public Sprite s_boss_icon = null!;
    public Label l_name = null!;
    public Label l_event = null!;

    int selectedBoss = -1;
    string event_id = "";
    string mode_name = "";

    public void UpdateInfo(int boss, bool shown, string eventText, string nameText, bool setForced)
    {
        // The same boss with the same event text is dropped, whatever the other arguments say.
        if (boss == selectedBoss && eventText == event_id)
            return;
        // An empty strip has nothing to fade away.
        bool atOnce = setForced || selectedBoss == -1;
        selectedBoss = boss;
        mustShow = shown;
        event_id = eventText;
        mode_name = nameText;
        // Otherwise the old content stays visible until FadeFinished calls SetData.
        if (atOnce)
            SetData();
        Refresh(changed: true);
    }

    public override void SetData()
    {
        s_boss_icon.SpriteName = MapWords.BossSprite(selectedBoss);
        l_name.Text = mode_name;
        l_event.Text = event_id;
    }
}
