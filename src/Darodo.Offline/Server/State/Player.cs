namespace Darodo.Offline;

/// <summary>What the server knows of one registered player.</summary>
sealed class Player
{
    public string Id { get; set; } = "";

    /// <summary>Empty while the token is not known.</summary>
    public string TokenHash { get; set; } = "";

    /// <summary>The platform account that the career belongs to: the first to sign in.</summary>
    public string? Link { get; set; }

    /// <summary>The platform account that signed in last, which may be a guest's.</summary>
    public string? SignedIn { get; set; }
    public string? Email { get; set; }

    /// <summary>The profile's JSON as of the last sync.</summary>
    public string? Profile { get; set; }
    public DateTime LastSeen { get; set; }

    /// <summary>Added to the balance by the next sync.</summary>
    public int CreditsOwed { get; set; }

    public Deadline FreeClassicCrate { get; set; }
    public Deadline FreePremiumCrate { get; set; }
    public Stock Junkyard { get; set; } = new();
    public Stock CupStore { get; set; } = new();
    public DateTime AdDay { get; set; }
    public int[] AdsWatched { get; set; } = new int[AdRewards.Slots];

    public int Fame { get; set; }
    public int Wins { get; set; }
    public int Losses { get; set; }
    public int RacesOffered { get; set; }
    public Cup? Cup { get; set; }
    public Series? Series { get; set; }

    /// <summary>The player's own last run of each ring.</summary>
    public Dictionary<string, float[]> Runs { get; set; } = [];
}
