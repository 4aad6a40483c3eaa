using Darodo.Career;

namespace Darodo.Tables;

/// <summary>The cars by grade, and the levels that each grade spans.</summary>
static class CarLadder
{
    /// <summary>C, C+, B, B+, A, A+, S and S+.</summary>
    public const int Grades = 8;

    const int LevelsPerGrade = 7;

    /// <summary>Each boss drives the next of these.</summary>
    public static IEnumerable<CarModel> BossCars => CarRoster.Bosses.Select(boss => Of(boss.Id));

    public static IEnumerable<CarModel> All =>
        Enum.GetValues<CarIDs>().Where(car => car >= 0).Order().Select(Of);

    /// <summary>A Pro version is one grade above its model, and has its own kit in place of any tuning.</summary>
    public static CarModel ProOf(CarModel car) =>
        car with
        {
            Id = car.Id + EnumHandler.ProOffset,
            Name = car.Name + "_pro",
            Build = car.Build == Build.Tuned ? Build.Balanced : car.Build,
            Grade = Math.Min(car.Grade + 1, Grades - 1),
            IsPro = true,
        };

    public static int StartLevel(int grade) => grade * LevelsPerGrade;

    public static int GradeAt(int startLevel) => startLevel / LevelsPerGrade;

    /// <summary>The three specials start where another grade would, so that they are worth having in the last chapters.</summary>
    public static int StartLevel(CarModel car) =>
        StartLevel(car.Id is >= (int)CarIDs.Car33 and <= (int)CarIDs.Car35 ? car.Grade + 1 : car.Grade);

    /// <summary>A car can be kept through two further grades; the best go on to the weapons' top stage.</summary>
    public static int MaxLevel(int grade) => grade == Grades - 1 ? 74 : StartLevel(grade + 2);

    static CarModel Of(CarIDs car)
    {
        var row = CarRoster.Find(car) ?? throw new InvalidDataException($"{car} has no row in CarRoster.");
        if (row.HasPro && !EnumHandler.IsProCar(row.Id + EnumHandler.ProOffset))
            throw new InvalidDataException(
                $"{car} has a ProPaint, but only the bosses' cars can have a Pro version."
            );
        var model = new CarModel(
            (int)row.Id,
            row.Name,
            Build.Of(row.Build),
            row.PartBonus,
            row.WeaponBonus,
            row.Grade
        );
        return EnumHandler.IsProCar(car) ? ProOf(model) : model;
    }
}
