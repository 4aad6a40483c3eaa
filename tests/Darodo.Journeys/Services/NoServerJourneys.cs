/*
 * Checks that buttons and races which need the server still let the player return to the menu when
 * it cannot be reached. Walk follows one list of clicks, runs a given action just before the last
 * of them, and then waits for the connecting popup to close and the garage to be reachable. With
 * the server absent from the start that action does nothing; otherwise it is LoseTheServer.
 */
using Darodo.Offline;

namespace Darodo.Journeys;

/// <summary>The game with <c>--server</c> pointing at nothing.</summary>
public sealed class NoServerJourneys : Journey
{
    // Each way is the clicks from the garage to a button that needs the server, and on it.
    static readonly string[][] OpenWays =
    [
        ["garage_junkyard"],
        ["garage_crates"],
        ["b_shop", "Credits shelf"],
        ["b_fuel", "shop_get_fuel", "yes"],
        ["b_player", "sign_in"],
        ["garage_race", "online cup"],
    ];
    /// <summary>
    /// The last button on these ways appears only after the server has answered, so they are walked
    /// only where it is lost at the final click.
    /// </summary>
    static readonly string[][] WaysBehindAnAnswer =
    [
        ["garage_crates", "_lott_premium_crate", "openx5", "yes"],
        ["videoAd", "watch ad"],
        ["garage_race", "online cup", "Black market"],
        ["garage_race", "online cup", "Black market", "exchange", "yes"],
        ["garage_race", "online cup", "Cup standing"],
    ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_online_button_leaves_the_connecting_popup_up(bool registered)
    {
        // This launch has a server and leaves a registered profile behind for the one without.
        if (registered)
            Play(static game => new Shopper(game).Enter(TestProfile.Rich));
        Play(
            static game => Array.ForEach(OpenWays, way => Walk(game, way, beforeLastClick: () => { })),
            server: Nowhere
        );
    }

    /// <param name="noticed">A request is then refused inside the call; otherwise it goes out and fails later.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nor_does_one_when_the_server_has_only_just_gone(bool noticed) =>
        Play(
            static game =>
            {
                new Shopper(game).Enter(TestProfile.Rich);
                foreach (string[] way in OpenWays.Concat(WaysBehindAnAnswer))
                {
                    // The way before took the server away, so it is installed again and the online
                    // events are marked for fetching anew.
                    OfflineServices.Install();
                    OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
                    Walk(game, way, LoseTheServer);
                }
            },
            $"{noticed}"
        );

    [Fact]
    public void The_campaign_goes_on() =>
        Assert.Equal(2, Playtest("campaign", "--events", "2", "--server", Nowhere)["eventsWon"].Int);

    [Fact]
    public void A_cup_race_that_loses_its_server_still_ends_in_the_menu() =>
        Play(static game =>
        {
            game.OpenMenu(TestProfile.Rich);
            game.StartOnlineRace(RaceEventType.OnlineCup);
            OfflineServices.Install(new(Nowhere));
            game.Autopilot();
            game.Click("ok");
            game.ClickThroughResults();
        });

    static void LoseTheServer()
    {
        // Argument is the noticed flag of the running test, so this works only inside that body.
        // With False the connection is marked as verified, and the next request is really sent.
        OfflineServices.Install(new(Nowhere));
        if (!bool.Parse(Argument))
            ReachabilityChecker.Current.MarkVerified();
    }

    /// <summary>The way must cost nothing, and leave the player free to go back to the garage.</summary>
    static void Walk(Playtester game, string[] way, Action beforeLastClick)
    {
        var menu = new MenuWalker(game);
        game.OpenMenu(TestProfile.Rich, prepare: () => Fuel2.SpendFuel(Fuel2.Amount));
        // Taken once the menu is open and the fuel is spent, so the comparison at the end covers
        // only the clicks of the way.
        var wealth = (Profile.Cash, Profile.Credits, Profile.Medals, CupTickets.Amount);
        foreach (string control in way[..^1])
        {
            menu.Click(control);
            game.Wait(1.5f);
        }
        // The button has to be clickable before the server is lost, so that the loss falls between
        // the last answer and the last click. A way of a single control skips the loop and starts
        // here.
        menu.Until(() => game.CanClick(way[^1]), way[^1]);
        beforeLastClick();
        game.Click(way[^1]);

        game.Wait(5); // a video's length
        string story = string.Join(" > ", way);
        game.Until(() => !PopupConnecting.Instance!.Node.Active, $"an end to connecting after {story}", 40);
        Console.WriteLine($"{story}: {string.Join(", ", game.Buttons())}");
        menu.Until(() => game.CanClick("garage_race"), $"the garage after {story}", "b_Back");
        Assert.Equal(wealth, (Profile.Cash, Profile.Credits, Profile.Medals, CupTickets.Amount));
    }
}
