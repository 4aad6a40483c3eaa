namespace Darodo.Tables;

/// <summary>How one kind of car drives.</summary>
/// <param name="PowerPerTonne">CV. The speed upgrade multiplies it, so it varies little between the kinds.</param>
/// <param name="Grip">Sideways, at the front.</param>
/// <param name="RearGripMargin">What the rear has on top; the less, the looser the tail.</param>
/// <param name="SteerSeconds">From straight to full lock, at a standstill.</param>
sealed record Handling(
    int Weight,
    double PowerPerTonne,
    double Grip,
    double RearGripMargin,
    double SteerSeconds,
    double DragArea
)
{
    static readonly Handling Balanced = new(1400, 360, 0.54, 0.3, 0.15, 2);
    static readonly Handling Fast = new(1250, 380, 0.52, 0.3, 0.12, 1.8);
    static readonly Handling Heavy = new(1700, 345, 0.58, 0.32, 0.19, 2.4);

    /// <summary>Better cars race faster on the same bends, so grip rises with the grade.</summary>
    public static Handling Of(CarModel car)
    {
        var kind =
            car.Build == Build.Fast ? Fast
            : car.Build == Build.Heavy ? Heavy
            : Balanced;
        return kind with { Grip = kind.Grip + 0.01 * car.Grade };
    }
}
