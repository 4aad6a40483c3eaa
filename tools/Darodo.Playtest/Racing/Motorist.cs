using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Somebody at the controls of the player's car, and their habits.</summary>
public sealed record Motorist(string Name)
{
    /// <summary>Touches nothing.</summary>
    public static readonly Motorist Idle = new("idle") { IsAtTheWheel = false };

    /// <summary>Late and inaccurate, so that the car weaves and meets walls.</summary>
    public static readonly Motorist Novice = new("novice")
    {
        ReactionSeconds = 0.35f,
        WanderMetres = 4,
        Foresight = 0.5f,
        CutsCorners = false,
        Brakes = false,
        IsCunning = false,
    };

    /// <summary>Later still, and yet to find the nitro.</summary>
    public static readonly Motorist Beginner = Novice with
    {
        Name = "beginner",
        ReactionSeconds = 0.45f,
        WanderMetres = 5,
        UsesNitro = false,
    };

    public static readonly Motorist Good = new("good") { ReactionSeconds = 0.2f };

    public static readonly Motorist Expert = new("expert")
    {
        HasPad = true,
        TakesShortcuts = true,
        KnowsItsCar = true,
        DetourMetres = 80,
    };

    static readonly Motorist[] All = [Idle, Beginner, Novice, Good, Expert];

    public bool IsAtTheWheel { get; private init; } = true;

    /// <summary>The stick and buttons of a pad, instead of keys that are either up or down.</summary>
    public bool HasPad { get; private init; }

    /// <summary>From seeing the need to acting on it.</summary>
    public float ReactionSeconds { get; private init; }

    /// <summary>How much of the way to where the car will be by the time that it answers is allowed for.</summary>
    public float Foresight { get; private init; } = 1;

    /// <summary>How far off its aim the car strays.</summary>
    public float WanderMetres { get; private init; }
    public bool CutsCorners { get; private init; } = true;
    public bool TakesShortcuts { get; private init; }

    /// <summary>Fires the signature weapon where that saves time, not at whatever is in reach.</summary>
    public bool KnowsItsCar { get; private init; }

    /// <summary>From how far away a pick-up draws the car off its line. Too early spoils the bend before it.</summary>
    public float DetourMetres { get; private init; } = 110;

    public bool UsesNitro { get; private init; } = true;

    /// <summary>To stay behind the prey of a hunt. No bend needs it.</summary>
    public bool Brakes { get; private init; } = true;

    /// <summary>Uses the rear and the signature weapon too.</summary>
    public bool IsCunning { get; private init; } = true;

    public static Option<Motorist> Option() =>
        new("--driver")
        {
            HelpName = string.Join('|', All.Select(driver => driver.Name)),
            Description = "Who is at the wheel (default: good)",
            CustomParser = given =>
            {
                var driver = Array.Find(All, driver => driver.Name == given.Tokens[0].Value);
                if (driver is null)
                    given.AddError($"There is no driver \"{given.Tokens[0].Value}\".");
                return driver;
            },
        };
}
