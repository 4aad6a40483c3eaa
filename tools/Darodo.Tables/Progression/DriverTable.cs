namespace Darodo.Tables;

/// <summary>Writes the computer drivers' presets: each kind of race for each stretch of the campaign.</summary>
sealed class DriverTable : ITableGenerator
{
    const double BossLeash = 0.55;

    // The first chapter forgives any car.
    static readonly Tier Clumsy = new("monkey", Field: new(0.04, 0.06), Boss: new(0.06, 0, BossLeash));

    // The fields hardly sharpen: faster cars and more kinds of weapon make later races harder by themselves.
    static readonly Tier[] Tiers =
    [
        new("easy", Field: new(0.17, 0.24), Boss: new(0.2, 0.4, BossLeash)),
        new("", Field: new(0.18, 0.25), Boss: new(0.24, 0.6, BossLeash)),
        new("ace", Field: new(0.19, 0.27), Boss: new(0.42, 1, BossLeash)),
    ];

    // The game adds "_0" to "_2" for a player whose car is outclassed, by much or by little: the field waits less for it.
    static readonly (string Suffix, double Edge)[] Handicaps =
    [
        ("", 0),
        ("_2", 0.02),
        ("_1", 0.1),
        ("_0", 0.3),
    ];

    public void Generate(TableSet tables)
    {
        var presets = Tiers
            .SelectMany(tier => Handicaps.SelectMany(handicap => Presets(tier, handicap.Suffix, handicap.Edge)))
            .Concat(Presets(Clumsy, "", 0))
            .Append(Preset("raceveryfirst", new(0, 0, Leash: 0.6)))
            .Append(Preset("time", new(0, 0)));
        tables.Add("ai2.json", new { ai = presets });
    }

    static object[] Presets(Tier tier, string suffix, double edge) =>
        [
            Preset($"race{tier.Name}{suffix}", tier.Field.Plus(edge)),
            Preset($"survive{tier.Name}{suffix}", tier.Field.Plus(edge - 0.06)), // one bad moment loses it
            Preset($"duel{tier.Name}{suffix}", tier.Boss.Plus(edge)),
        ];

    // Skill is not linear in pace. From 0.6 up it only quickens the way out of bends; 0.45 costs a tenth of the pace, 0.3 a third.
    static object Preset(string name, Temper temper)
    {
        double Leading(double mildest, double sharpest) => Between(mildest, sharpest, temper.Sharpness);
        double Chasing(double mildest, double sharpest) => Between(mildest, sharpest, temper.Pursuit);
        double Leashed(double metres) => Math.Round(metres * temper.Leash);
        int Chance(double mildest, double sharpest) => (int)Leading(mildest, sharpest);

        return new
        {
            presetname = name,
            sgskillmax = Chasing(0.42, 0.62),
            mgskillmax = Chasing(0.45, 0.72),
            fgskillmax = Chasing(0.48, 0.9),
            sgskillmin = Leading(0.26, 0.44),
            mgskillmin = Leading(0.27, 0.48),
            fgskillmin = Leading(0.28, 0.52),
            sgcheatdistance = Leashed(Chasing(220, 110)),
            mgcheatdistance = Leashed(Chasing(170, 80)),
            fgcheatdistance = Leashed(Chasing(110, 40)),
            additionalcheatskill = Chasing(0.4, 0.9),
            cooldowndistance = Leashed(Leading(30, 80)),
            distbtwngroups = Leashed(Leading(15, 35)),
            extravelo = Chasing(3, 9),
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

    static double Between(double mildest, double sharpest, double share) =>
        Math.Round(double.Lerp(mildest, sharpest, Math.Clamp(share, 0, 1)), 2);

    /// <param name="Sharpness">From 0 to 1: how little a car that leads waits, and how much it shoots. It is what a shaky player feels.</param>
    /// <param name="Pursuit">From 0 to 1: how hard a car that trails pushes. It is what a good player feels.</param>
    /// <param name="Leash">Scales how far the field may stray from the player.</param>
    readonly record struct Temper(double Sharpness, double Pursuit, double Leash = 1)
    {
        public Temper Plus(double edge) => new(Sharpness + edge, Pursuit + 1.5 * edge, Leash);
    }

    sealed record Tier(string Name, Temper Field, Temper Boss);
}
