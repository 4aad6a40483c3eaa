namespace Darodo.Tables;

/// <summary>The 35 cars: their grades, and what sets each model apart.</summary>
static class CarLadder
{
    /// <summary>C, C+, B, B+, A, A+, S and S+.</summary>
    public const int Grades = 8;

    const int LevelsPerGrade = 7;
    const int ProIdOffset = 16;
    const int SpecialsFirstId = 32;

    /// <summary>Each boss drives the next of these, and two make a grade.</summary>
    public static readonly CarModel[] BossCars =
    [
        new(0, "necrolancer", Build.Balanced, Bonus.Health, Bonus.Machinegun),
        new(1, "stephanie", Build.Tuned, Bonus.Nitro, Bonus.Missile),
        new(5, "inspector", Build.Fast, Bonus.Shield, Bonus.Machinegun),
        new(2, "rusty", Build.Balanced, Bonus.Ram, Bonus.Mines),
        new(11, "prickly", Build.Heavy, Bonus.Ram, Bonus.Bombs),
        new(9, "space", Build.Fast, Bonus.Shield, Bonus.Laser),
        new(12, "armorman", Build.Heavy, Bonus.Health, Bonus.Mortar),
        new(8, "oscar", Build.Balanced, Bonus.Nitro, Bonus.Oil),
        new(6, "lightning", Build.Fast, Bonus.Nitro, Bonus.Laser),
        new(4, "beaver", Build.Heavy, Bonus.Ram, Bonus.Mines),
        new(15, "phantom", Build.Fast, Bonus.Shield, Bonus.Draingun),
        new(7, "mountain", Build.Heavy, Bonus.Health, Bonus.Mortar),
        new(10, "pantherra", Build.Fast, Bonus.Nitro, Bonus.Missile),
        new(13, "vendravoodoo", Build.Balanced, Bonus.Health, Bonus.Exploder),
        new(14, "hacker", Build.Balanced, Bonus.Shield, Bonus.Draingun),
        new(3, "motorheart", Build.Heavy, Bonus.Ram, Bonus.Missile),
    ];

    static readonly CarModel[] Specials =
    [
        new(SpecialsFirstId, "car33", Build.Fast, Bonus.Health, Bonus.Machinegun),
        new(SpecialsFirstId + 1, "car34", Build.Heavy, Bonus.Nitro, Bonus.Bombs),
        new(SpecialsFirstId + 2, "car35", Build.Balanced, Bonus.Shield, Bonus.Exploder),
    ];

    /// <summary>A Pro version is one grade above its model, and has its own kit in place of any tuning.</summary>
    public static CarModel ProOf(int boss) =>
        BossCars[boss] with
        {
            Id = BossCars[boss].Id + ProIdOffset,
            Name = BossCars[boss].Name + "_pro",
            Build = BossCars[boss].Build == Build.Tuned ? Build.Balanced : BossCars[boss].Build,
            Grade = Math.Min(boss / 2 + 1, Grades - 1),
            IsPro = true,
        };

    public static IEnumerable<CarModel> All =>
        BossCars
            .Select((car, boss) => car with { Grade = boss / 2 })
            .Concat(BossCars.Select((_, boss) => ProOf(boss)))
            .Concat(Specials.Select(car => car with { Grade = Grades - 1 }))
            .OrderBy(car => car.Id);

    public static int StartLevel(int grade) => grade * LevelsPerGrade;

    /// <summary>A car can be kept through two further grades; the best go on to the weapons' top stage.</summary>
    public static int MaxLevel(int grade) => grade == Grades - 1 ? 74 : StartLevel(grade + 2);
}
