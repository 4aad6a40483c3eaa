using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Darodo.Offline;

/// <summary>Registration, tokens, stored profiles and their links to platform accounts.</summary>
sealed class Accounts(ServerState state)
{
    static UserSettings Live => UserSettings.Instance;

    /// <summary>The balances as the game holds them now, which an answer overwrites.</summary>
    public static Json Balances() =>
        new()
        {
            ["prem"] = Live.Credits,
            ["xp"] = Live.Xp,
            ["medals"] = Live.Medals,
        };

    public static Json SyncProfile(Player player, Json body)
    {
        player.Profile = body["client_profile"].ToString();
        player.LastSeen = TickClock.UtcNow;
        // Not the live balances: the game adds what has changed since it asked.
        var asked = body["client_profile"];
        var answer = new Json
        {
            ["prem"] = asked["credits"].Long + player.CreditsOwed,
            ["xp"] = asked["xp"].Long,
            ["medals"] = asked["medals"].Long,
        };
        player.CreditsOwed = 0;
        return answer;
    }

    public static Json SaveEmail(Player player, Json body)
    {
        player.Email = body["email"].Text;
        return new();
    }

    /// <summary>Either side can lose the token with its file. Then the id will do, as only this game can reach this server.</summary>
    public Player? Authenticate(string id, string token)
    {
        // Somebody may yet put the server's file back, and it should then know the player by the same id.
        if (state.Players.Count == 0 && id is not ("" or UserSettings.Unset))
            Add(id, tokenHash: "");
        var player = state.Players.Find(known =>
            known.Id == id && (token == "" || known.TokenHash == "" || known.TokenHash == HashOf(token))
        );
        // The first player of every machine has the same id, so this profile may have been brought from another.
        player?.Fame = Math.Max(player.Fame, Live.Rating);
        return player;
    }

    public Json Register()
    {
        // The game holds one token, so an earlier player can come back only through a linked account.
        state.Players.RemoveAll(player => player.Link == null);
        string token = RandomNumberGenerator.GetHexString(32, lowercase: true);
        string id = $"{++state.LastId}";
        Add(id, HashOf(token));
        return new()
        {
            ["id"] = id,
            ["token"] = token,
            ["name"] = Utils.ToBase64(Live.Username),
        };
    }

    /// <summary>Lists the other profiles of a platform account, which also gets the player's unless that has an owner.</summary>
    public Json LogIn(Player player, Json body)
    {
        var service = PlatformServices.SignIn;
        bool vouchedFor =
            body["auth_token"].Text is not ("" or UserSettings.Unset)
            && service.IsSignedIn
            && service.UserId == body["auth_id"].Text;
        if (!vouchedFor)
            throw new Refusal("The sign-in service does not vouch for that user.", HttpStatusCode.Forbidden);
        player.SignedIn = $"{body["auth_method"].Text}:{service.UserId}";
        player.Link ??= player.SignedIn;
        return new() { ["accounts"] = Json.Array(OnOfferTo(player), Describe) };
    }

    public Json Restore(Player player, Json body)
    {
        string id = body["sync_id"].Text;
        if (id == UserSettings.Unset)
            return new();
        var chosen =
            OnOfferTo(player).FirstOrDefault(other => other.Id == id)
            ?? throw new Refusal("That profile is not linked to this player.", HttpStatusCode.Forbidden);
        // The game takes over the profile's id but keeps its own token.
        chosen.TokenHash = player.TokenHash;
        return new() { ["updated_profile"] = Json.Parse(chosen.Profile!) };
    }

    /// <summary>Whoever has lost their place on the server keeps their fame.</summary>
    void Add(string id, string tokenHash) =>
        state.Players.Add(
            new()
            {
                Id = id,
                TokenHash = tokenHash,
                Fame = Math.Max(Live.Rating, Leagues.FameAt(Live.League, Live.LeagueProgress)),
            }
        );

    static string HashOf(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    static Json Describe(Player player)
    {
        var profile = Json.Parse(player.Profile!);
        return new()
        {
            ["id"] = player.Id,
            ["llgn"] = player.LastSeen.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
            ["level"] = profile["plvl"].Int,
            ["prem"] = profile["credits"].Long,
        };
    }

    IEnumerable<Player> OnOfferTo(Player player) =>
        state.Players.Where(other =>
            other != player && other is { Link: not null, Profile: not null } && other.Link == player.SignedIn
        );
}
