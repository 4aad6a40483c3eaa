using Darodo.Career;

namespace Darodo.Tables;

/// <summary>The factors by which a kind of car differs from the stock one.</summary>
/// <param name="Class">How the game names the kind: 0 fast, 1 balanced, 2 heavy.</param>
sealed record Build(
    int Class,
    double Nitro,
    double Speed,
    double Ram,
    double Health,
    double Shield,
    double Acceleration
)
{
    public static Build Of(CarBuild build) =>
        build switch
        {
            CarBuild.Fast => Fast,
            CarBuild.Heavy => Heavy,
            CarBuild.Tuned => Tuned,
            _ => Balanced,
        };

    // A few km/h decide a race, so speed varies far less than the rest.
    public static readonly Build Balanced = new(Class: 1, 1, 1, 1, 1, 1, 1);

    /// <summary>The tutorial has the player buy this one, so it beats the starting car in everything.</summary>
    public static readonly Build Tuned = new(
        Class: 1,
        Nitro: 1.05,
        Speed: 1.025,
        Ram: 1.05,
        Health: 1.05,
        Shield: 1.05,
        Acceleration: 1.05
    );
    public static readonly Build Fast = new(
        Class: 0,
        Nitro: 1.08,
        Speed: 1.015,
        Ram: 0.92,
        Health: 0.93,
        Shield: 1,
        Acceleration: 1.08
    );
    public static readonly Build Heavy = new(
        Class: 2,
        Nitro: 0.93,
        Speed: 0.99,
        Ram: 1.1,
        Health: 1.1,
        Shield: 1,
        Acceleration: 0.93
    );
}
