using System.Globalization;

namespace Darodo.Career;

/// <summary>
/// The player's profile. <see cref="SaveProfile"/> has its changes saved.
/// Reading a profile replaces the car, weapon and progress records, so do not hold on to them.
/// </summary>
public sealed partial class UserSettings
{
    /// <summary>What an id, a country or an e-mail address holds until there is one.</summary>
    public const string Unset = "-1";

    /// <summary>The name of a player who has not chosen one.</summary>
    public const string DefaultUsername = "Racer";

    const string FirstTutorialStep = "Greetings";
    const int MaxDaysInARow = 4;

    static UserSettings? instance;

    public static event Action? nameChanged;
    public static event Action? emailChanged;
    public static event Action? avatarChanged;

    /// <summary>A car was added or upgraded that is so worn that the mechanic comes first.</summary>
    public static event Action? mechanicNeeded;

    /// <summary>The player is about to go on with another career.</summary>
    public static event Action? careerLeft;

    public bool usingDriveAssist;

    UserSettings() { }

    public static UserSettings Instance
    {
        get
        {
            if (instance == null)
            {
                // Stored before the read, which loads tables that ask for the profile.
                instance = new UserSettings();
                instance.Init();
            }
            return instance;
        }
    }

    // Identity

    public string Username
    {
        get;
        set
        {
            field = Marked(string.IsNullOrEmpty(value) ? field : value);
            nameChanged?.Invoke();
        }
    } = DefaultUsername;

    public string Email
    {
        get;
        set
        {
            field = Marked(value);
            emailChanged?.Invoke();
        }
    } = Unset;

    public int Avatar
    {
        get;
        set
        {
            field = Marked(value);
            avatarChanged?.Invoke();
        }
    }

    /// <summary>Given by the server at registration.</summary>
    public string Id
    {
        get;
        set => field = Marked(value);
    } = Unset;

    public bool IsRegistered => Id != Unset;

    /// <summary>The id that the player had in the older version of the game.</summary>
    public string Fid
    {
        get;
        set => field = Marked(value);
    } = Unset;
    public string GoogleId
    {
        get;
        set => field = Marked(value);
    } = Unset;
    public string FacebookId
    {
        get;
        set => field = Marked(value);
    } = Unset;
    public string Country
    {
        get;
        set => field = Marked(value);
    } = Unset;

    // Online standing

    public int League
    {
        get;
        set => field = Marked(value);
    }
    public float LeagueProgress
    {
        get;
        set => field = Marked(value);
    }
    public int Rating
    {
        get;
        set => field = Marked(value);
    }

    /// <summary>League progress before the last online race.</summary>
    public float Rn_old
    {
        get;
        set => field = Marked(value);
    }
    public float Rn_new
    {
        get;
        set => field = Marked(value);
    }
    public int Pvp_world_cup_rating_old
    {
        get;
        set => field = Marked(value);
    } = -1;
    public int Pvp_world_cup_rating_new
    {
        get;
        set => field = Marked(value);
    } = -1;
    public int Races_comp
    {
        get;
        set => field = Marked(value);
    }
    public int Pvp_races_comp
    {
        get;
        set => field = Marked(value);
    }

    // Crates, offers and play days

    public int InventoryLimit
    {
        get;
        set => field = Marked(value);
    } = HardcodedBalance._PRODUCTION_PLAYER_INVENTORY_LIMIT_ON_START;
    public int LotteryLevel
    {
        get;
        set => field = Marked(value);
    }
    public int LotteryPveProgress
    {
        get;
        set => field = Marked(value);
    }
    public int ClassicCratesOpened
    {
        get;
        set => field = Marked(value);
    }
    public int Offer02Views
    {
        get;
        set => field = Marked(value);
    }
    public int Offer04Views
    {
        get;
        set => field = Marked(value);
    }

    /// <summary>Cup ticket refills bought; the price rises with it.</summary>
    public int TicketsRechargeCounter
    {
        get;
        set => field = Marked(value);
    }
    public int DaysInARowInTheGame
    {
        get;
        set => field = Marked(Math.Clamp(value, 0, MaxDaysInARow));
    }
    public string LastValidDate
    {
        get;
        set => field = Marked(DateOrEmpty(value));
    } = "";
    public string LastTimeEnteredTheGame
    {
        get;
        set => field = Marked(DateOrEmpty(value));
    } = "";
    public string LastTimeExitedTheGame
    {
        get;
        set => field = Marked(DateOrEmpty(value));
    } = "";

    /// <summary>Races launched since the game started; the mode of the cash races follows from it.</summary>
    public int CashRaceMode { get; set; }

    // Tutorial

    public bool TutorialPassed
    {
        get;
        set
        {
            field = Marked(value);
            if (value)
                SaveProfile.Allow();
        }
    }

    public string TutorialStep
    {
        get;
        set => field = Marked(value);
    } = FirstTutorialStep;
    public int TutorialAlternativeControls
    {
        get;
        set => field = Marked(value);
    }
    public int TutCollectableWeaponShown { get; set; }
    public int TutCollectableCarShown { get; set; }
    public int TutPvpShown { get; set; }
    public int TutMechanicShown { get; set; }
    public int BoosterUsed { get; set; }

    // Settings

    public float SoundVolume
    {
        get;
        set => field = IsVolume(value) ? Marked(value) : field;
    } = 1;
    public float MusicVolume
    {
        get;
        set => field = IsVolume(value) ? Marked(value) : field;
    } = 1;
    public bool SocialNetworkActive
    {
        get;
        set => field = Marked(value);
    } = true;

    /// <summary>The revision of the data files in the data folder.</summary>
    public string GameRevision
    {
        get;
        set => field = Marked(value);
    } = "0";

    // The server's switches, which are not saved

    public int Ad0_permission
    {
        get;
        set => field = Marked(value);
    } = 1;
    public int Ad1_permission
    {
        get;
        set => field = Marked(value);
    } = 1;
    public int Ad2_permission
    {
        get;
        set => field = Marked(value);
    } = 1;
    public int Ad0_reward
    {
        get;
        set => field = Marked(value);
    }
    public int Ad1_reward
    {
        get;
        set => field = Marked(value);
    }
    public int Ad2_reward
    {
        get;
        set => field = Marked(value);
    }
    public int Need_appstore_update
    {
        get;
        set => field = Marked(value);
    }
    public int Enable_survey
    {
        get;
        set => field = Marked(value);
    }

    // These go to the system's opener, which would as readily run a program.
    public string Update_link
    {
        get;
        set => field = Marked(App.IsSafeLink(value, out _) ? value : field);
    } = BuildSettings.WebAddress;
    public string Survey_link
    {
        get;
        set => field = Marked(App.IsSafeLink(value, out _) ? value : field);
    } = BuildSettings.WebAddress;

    /// <summary>Takes over the rating and the league, as far as an answer of the server states them.</summary>
    public void ReadStanding(Json answer)
    {
        if (answer["rating"].IsWhole)
            Rating = answer["rating"].Int;
        if (answer["league"].IsWhole)
            League = answer["league"].Int;
    }

    static bool IsVolume(float value) => value is >= 0 and <= 1;

    static string DateOrEmpty(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out _) ? text : "";

    static T Marked<T>(T value)
    {
        SaveProfile.Mark();
        return value;
    }

    void Init()
    {
        usingDriveAssist = LocalSettings.Int(GlobalClass.DriveAssistKey, 1) != 0;
        ReadSettingsFile();
    }
}
