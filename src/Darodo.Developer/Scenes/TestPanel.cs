/*
 * Builds a panel of test buttons whose work is done by the components attached to them. Build lays
 * the buttons out in columns and returns the root node, which holds the panel and a hidden
 * question about wiping the profile. Captioned makes a bare button, Entry adds an action component
 * to one, and Counter also gives that component a label to write to. Adding a tool therefore means
 * adding one line to a column.
 */
using static Darodo.Content.Theme;

namespace Darodo.Developer;

/// <summary>The testers' short cuts, over whatever scene is running. Those for the server need a game that has been started.</summary>
static class TestPanel
{
    const int AboveTheMenus = 30;
    const int Width = 620;

    public static Node Build()
    {
        // Held in a local because the same component is attached to its button and also has its
        // Clicked method wired to that button's click.
        var quit = new YesQuitRace();
        // Built before the layout, since the button that opens the question needs the finished
        // node to show.
        var wipe = WipeQuestion();
        return Root("Test buttons", AboveTheMenus)
            .With(
                Plate(
                        Row(
                            Column(
                                Entry("Add fuel", new Add1Fuel()),
                                Entry("Fill fuel", new DebugRefill()),
                                Entry("Add random item", new AddRandomItemForTest()),
                                Counter("Win event", label => new SkipLevelForTest { progress = label }),
                                Counter("Undo event", label => new SkipLevelForTest1 { progress = label }),
                                Entry("Reset survey", new ResetSurvey())
                            ),
                            Column(
                                Entry("End world cup", new CompleteWorldcup()),
                                Entry("End series", new ConsumeOnlineSeries()),
                                Entry("Next series race", new NextOnlineSeriesEvent()),
                                Entry("Reset online races", new ResetPvpRaces()),
                                Entry("Wipe online events", new WipeOnlineEvents()),
                                Entry("Log a click", new Button_Gorace())
                            ),
                            Column(
                                Counter("Next boss", label => new NextRevengeBoss { l_boss = label }),
                                Counter("Next revenge", label => new NextRevengeEvent { l_boss = label }),
                                Counter("Previous revenge", label => new PrevRevengeEvent { l_boss = label }),
                                Entry("Reset car level", new ResetCarLevelIndex()),
                                Entry("Unlock revenges", new UnlockAllRevenges()),
                                Entry("Upgrade car", new UpgradeCarToNextLevel()).With(new SyncCloudBalance())
                            ),
                            Column(
                                Entry("Quit race", quit).OnClick(quit.Clicked),
                                Entry("Restart race", new YesRestartRace()),
                                Captioned("Wipe profile").Shows(wipe)
                            )
                        ),
                        Counter("", label => new debugMode { _debugText = label }).Named("Debug switch")
                    )
                    .Scaled(0.72f),
                wipe
            );
    }

    // The tools work on the player's own data folder.
    static Node WipeQuestion()
    {
        // The button that wipes carries ResetProfile, while the other is a bare button with no
        // action of its own and does nothing but close the popup.
        var popup = Popup(
            "",
            1500,
            Value("The old profile stays in the data folder as a copy.", TextStyle.Body),
            // The harmless answer lies over the button that asks, in case of a double click.
            ButtonRow(Entry("Wipe it", new ResetProfile()), Captioned("Keep it"))
        );
        // Reaches the title through the popup's own nodes, so these names must match what Popup
        // builds. If one is missing, building the panel fails at this point.
        popup.Child("Window")!.Child("Header")!.Child("Title")!.Require<Label>().Text = "WIPE THE PROFILE?";
        // Stays hidden until the "Wipe profile" button shows it, and either answer closes it
        // again.
        return popup.ClosedByButtons().Hidden();
    }

    /// <summary>
    /// The caption comes first inside the button and the extra nodes follow it. The caption also
    /// becomes the node's name, so a button without a useful caption has to be named by its caller,
    /// as the debug switch is.
    /// </summary>
    static Node Captioned(string caption, params Node[] extra) =>
        ButtonOf(ButtonKind.Secondary, null, [Value(caption, TextStyle.Body), .. extra])
            .Wide(Width)
            .Named(caption);

    /// <summary>
    /// The component sits on the button's own node, which lets it answer that button's clicks, as
    /// debugMode does in OnClicked.
    /// </summary>
    static Node Entry(string caption, Component action, params Node[] extra) =>
        Captioned(caption, extra).With(action);

    /// <summary>
    /// Takes a function instead of a finished component, because the label must exist before the
    /// component that is given it. The "0" stands until the component writes its own text;
    /// debugMode, for one, replaces it with "DEBUG ON" or "DEBUG OFF" at its start.
    /// </summary>
    static Node Counter(string caption, Func<Label, Component> action)
    {
        var number = Value("0", TextStyle.Body).Tinted(Palette.Amber);
        return Entry(caption, action(number.Require<Label>()), number);
    }
}
