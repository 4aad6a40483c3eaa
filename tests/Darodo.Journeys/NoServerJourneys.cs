/*
 * Opens the game against a local address that serves as an unreachable server, and checks that the
 * player is neither kept waiting nor charged. The theory walks each list of clicks from a fresh
 * menu, waits for the connecting popup to go after every click, and compares the player's wealth
 * at the end. The test body is a static lambda and can capture nothing, so its flag travels as
 * text and is parsed back from Argument. The campaign test passes the same address on the command
 * line instead.
 */
namespace Darodo.Journeys;

/// <summary>The game with <c>--server</c> pointing at nothing.</summary>
public sealed class NoServerJourneys : Journey
{
    const string Nowhere = "http://127.0.0.1:1";

    /// <summary>The clicks from the garage to each button that needs the server, and on it.</summary>
    static readonly string[][] OnlineWays =
    [
        ["garage_junkyard"],
        ["garage_crates"],
        ["b_shop"],
        ["b_fuel", "shop_get_fuel", "yes"],
        ["b_player", "sign_in"],
        ["garage_race", "online cup"],
        ["garage_race", "online cup", "Black market"],
        ["garage_race", "online cup", "Leaderboard"],
    ];

    static UserSettings Profile => UserSettings.Instance;

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void No_online_button_leaves_the_connecting_popup_up_or_takes_money(bool registered, bool justLost)
    {
        if (registered)
            Play(static game => new Shopper(game).Enter(TestProfile.Rich));
        Play(
            static game =>
            {
                foreach (string[] way in OnlineWays)
                {
                    // Every way starts from a newly opened menu with the tank emptied, so an
                    // earlier way cannot influence a later one. Wealth is read only after that
                    // setup.
                    game.OpenMenu(TestProfile.Rich, prepare: () => Fuel2.SpendFuel(Fuel2.Amount));
                    var wealth = (Profile.Cash, Profile.Credits, Profile.Medals);
                    foreach (string control in way)
                    {
                        // Only the last click of a way gets the flag: in b_fuel, shop_get_fuel,
                        // yes it is the "yes".
                        ClickPastNotices(game, control, justLost: bool.Parse(Argument) && control == way[^1]);
                        // This second gives the popup time to appear; without it the next wait
                        // could succeed before connecting had begun.
                        game.Wait(1);
                        game.Until(() => !PopupConnecting.Instance!.Node.Active, $"an end to connecting after {control}", 40);
                    }
                    Console.WriteLine($"{string.Join('>', way)}: {string.Join(", ", game.Buttons())}");
                    new MenuWalker(game).Until(() => game.CanClick("garage_race"), "the garage", "b_Back");
                    Assert.Equal(wealth, (Profile.Cash, Profile.Credits, Profile.Medals));
                }
            },
            $"{justLost}",
            server: Nowhere
        );
    }

    [Fact]
    public void The_campaign_goes_on() =>
        Assert.Equal(2, Playtest("campaign", "--events", "2", "--server", Nowhere)["eventsWon"].Int);

    /// <param name="justLost">The game still believes in the server, so the request goes out and fails later.</param>
    static void ClickPastNotices(Playtester game, string control, bool justLost)
    {
        new MenuWalker(game).Until(() => game.CanClick(control), control);
        // Marked after the walk and directly before the click, so that this click is the one made
        // in the belief that the server answers.
        if (justLost)
            ReachabilityChecker.Current.MarkVerified();
        game.Click(control);
    }
}
