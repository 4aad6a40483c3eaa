namespace Darodo.Playtest;

/// <summary>Finds the way through the menu by clicks, past whatever story, advice or offer comes up on it.</summary>
public sealed class MenuWalker(Playtester game)
{
    const float GlanceSeconds = 0.25f;
    const int MostGlances = 480;

    static readonly string[] Dismissals =
    [
        "Curator button",
        "Tutorial target",
        "map_skip",
        "continue",
        "not_now",
        "close",
        "ok",
        "collect",
    ];

    /// <summary>Clicks the control, taking the first of these ways that is open for as long as it is out of sight.</summary>
    public void Click(string control, params string[] ways)
    {
        bool clicked = false;
        Walk(() => clicked, $"\"{control}\"", [control, .. ways], name => clicked = name == control);
    }

    public void Until(Func<bool> arrived, string what, params string[] ways) =>
        Walk(arrived, what, ways, _ => { });

    /// <summary>Goes back to the garage, and leaves it by one of its buttons.</summary>
    public void GoTo(string garageButton)
    {
        Click(garageButton, "welcome_play", "b_Back");
        game.Wait(1);
    }

    /// <summary>Clicks a button that asks for money, and agrees to the price.</summary>
    public void Buy(string button)
    {
        Click(button);
        Agree();
    }

    public void Agree()
    {
        game.Wait(0.5f);
        if (game.CanClick("yes"))
            game.Click("yes");
        game.Wait(1.5f);
    }

    void Walk(Func<bool> arrived, string what, string[] ways, Action<string> clicked)
    {
        string? seen = null;
        for (int glances = 0; !arrived(); glances++)
        {
            if (glances > MostGlances)
                game.Until(arrived, what, seconds: 0);

            // A control is clicked at the second glance, when whatever was about to cover it has come.
            string? next = Dismissals.Concat(ways).FirstOrDefault(game.CanClick);
            if (Find.First<SeasonOutroPrefab>() is not null)
                ClaimChapterReward();
            else if (next is not null && next == seen)
            {
                game.Click(WidgetProbe.ClickPoint(WidgetProbe.FindControl(next)!)!.Value);
                clicked(next);
                next = null;
            }
            seen = next;
            game.Wait(GlanceSeconds);
        }
    }

    void ClaimChapterReward()
    {
        game.Click(Playtester.ScreenCentre);
        game.Click(Playtester.ScreenCentre / 4);
    }
}
