namespace Darodo.Tables;

/// <summary>Writes the computer drivers' presets: each kind of race at each level of sharpness.</summary>
sealed class DriverTable : ITableGenerator
{
    // Sharpness runs from 0, a field that waits to be passed, to 1, one that fights for every place.
    static readonly (string Name, double Sharpness)[] Fields = [("easy", 0.22), ("", 0.42), ("ace", 0.65)];

    // The first chapter forgives any car.
    static readonly (string Name, double Sharpness) Clumsy = ("monkey", 0.08);

    // The game adds "_0" to "_2" for a player whose car is outclassed, by much or by little: the field waits less for it.
    static readonly (string Suffix, double Edge)[] Handicaps =
    [
        ("", 0),
        ("_2", 0.1),
        ("_1", 0.3),
        ("_0", 0.55),
    ];

    // A boss is a step up. One bad moment loses a survival race, so its field is milder.
    static readonly (string Name, Func<double, double> Sharpen, double Leash)[] Kinds =
    [
        ("race", sharpness => sharpness, 1),
        ("survive", sharpness => sharpness - 0.08, 1),
        ("duel", sharpness => 1.25 * sharpness + 0.08, 0.6),
    ];

    public void Generate(TableSet tables)
    {
        var levels = Fields
            .SelectMany(
                _ => Handicaps,
                (level, handicap) =>
                    (Name: level.Name + handicap.Suffix, Sharpness: level.Sharpness + handicap.Edge)
            )
            .Append(Clumsy);
        var presets =
            from kind in Kinds
            from level in levels
            select Preset(kind.Name + level.Name, Math.Min(kind.Sharpen(level.Sharpness), 1), kind.Leash);
        tables.Add(
            "ai2.json",
            new { ai = (object[])[.. presets, Preset("raceveryfirst", 0, leash: 0.6), Preset("time", 0.65)] }
        );
    }

    /// <param name="leash">Scales how far the field may stray from the player.</param>
    static object Preset(string name, double sharpness, double leash = 1)
    {
        double Between(double mildest, double sharpest) =>
            Math.Round(double.Lerp(mildest, sharpest, sharpness), 2);
        double Metres(double mildest, double sharpest) => Math.Round(Between(mildest, sharpest) * leash);
        int Chance(double mildest, double sharpest) => (int)Between(mildest, sharpest);

        return new
        {
            presetname = name,
            sgskillmax = Between(0.44, 0.95),
            mgskillmax = Between(0.48, 1.1),
            fgskillmax = Between(0.52, 1.25),
            sgskillmin = Between(0.26, 0.55),
            mgskillmin = Between(0.27, 0.6),
            fgskillmin = Between(0.28, 0.68),
            sgcheatdistance = Metres(220, 110),
            mgcheatdistance = Metres(170, 80),
            fgcheatdistance = Metres(120, 50),
            additionalcheatskill = Between(0.4, 0.9),
            cooldowndistance = Metres(30, 110),
            distbtwngroups = Metres(15, 50),
            extravelo = Between(1, 7),
            machinegunagr = Chance(12, 65),
            missleagr = Chance(6, 50),
            mortaragr = Chance(6, 45),
            laseragr = Chance(8, 55),
            minesagr = Chance(6, 45),
            funnybombsagr = Chance(6, 45),
            exploderagr = Chance(6, 40),
            draingunagr = Chance(8, 55),
            oilagr = Chance(6, 40),
        };
    }
}
