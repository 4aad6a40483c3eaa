/*
 * Changes the player's stored state directly, after RequireDeveloper has let the request through;
 * otherwise its Refusal leaves that state untouched. The answers are empty, as GameServer saves
 * the state and the game sees the effect in later answers.
 */
using System.Net;

namespace Darodo.Offline;

/// <summary>Short cuts through the economy and the online events, for a game started with the developer tools.</summary>
static class DeveloperRequests
{
    const int Plenty = 1_000_000;

    public static Json GrantCredits(Player player)
    {
        RequireDeveloper();
        // Set, not added, so repeated requests still owe 1,000,000. Accounts.SyncProfile pays it
        // out once and resets it to 0.
        player.CreditsOwed = Plenty;
        return new();
    }

    /// <summary>
    /// Type 1 clears the cup and the series, type 0 the series alone.
    /// </summary>
    public static Json ClearEvents(Player player, Json body)
    {
        RequireDeveloper();
        if (Refusal.Number(body, "type", 0, 1) == 1)
            player.Cup = null;
        player.Series = null;
        return new();
    }

    public static Json CompleteEvent(Player player, Json body)
    {
        RequireDeveloper();
        switch (Refusal.Number(body, "type", 0, 2))
        {
            case 0:
                player.Cup?.End = Deadline.Now;
                break;
            case 1:
                player.Series?.End = Deadline.Now;
                break;
            default:
                player.Series?.NextRace?.Started = true;
                player.Series?.Finish(won: true);
                break;
        }
        return new();
    }

    static void RequireDeveloper()
    {
        if (!App.IsDeveloper && !GlobalClass.isDevFlagOn)
            throw new Refusal("For developers only.", HttpStatusCode.Forbidden);
    }
}
