namespace Darodo.Tables;

/// <summary>Writes the computer drivers' presets: each kind of race for each stretch of the campaign.</summary>
sealed class DriverTable : ITableGenerator
{
    // What a rival may have on top of its car. All else that makes a race hard has to be the car, or how it is driven.
    const double MostPower = 1.5;
    const double MostPowerLeftBehind = 1;
    const double MostSpeedLeftBehind = 10; // m/s

    const double BossLeash = 0.55;

    /// <summary>How much sharper a boss is with a car that is about level with it. Duels are lost by being wrecked.</summary>
    const double BossFury = 0.6;

    // These forgive any car.
    static readonly Tier[] Beginners =
    [
        new("monkey", Field: new(0.02, 0.12), Boss: new(0, 0.1, BossLeash)),
        new("rookie", Field: new(0.1, 0.3), Boss: new(0.2, 0.4, BossLeash)),
    ];

    // A leader always waits much alike, for the sake of a poor driver. It is the pursuit that sharpens.
    static readonly Tier[] Tiers =
    [
        new("easy", Field: new(0.12, 0.25), Boss: new(0.15, 0.2, BossLeash), Press: 0.6),
        new("", Field: new(0.14, 0.15), Boss: new(0.15, 0.15, BossLeash), Press: 0.95),
        new("ace", Field: new(0.16, 0.1, Sprint: 8), Boss: new(0.2, 0.15, BossLeash, Sprint: 8), Press: 1.15),
    ];

    // The game adds "_2" unless the player's car is well ahead of the field, and "_1" or "_0" if it is outclassed.
    // So a good driver is pressed, and whoever keeps losing gets an easier race by upgrading.
    static readonly (string Suffix, double Sharpness, double Press)[] Handicaps =
    [
        ("", 0, 0),
        ("_2", 0.15, 1.15),
        ("_1", 0.1, 1.15),
        ("_0", 0.3, 1.2),
    ];

    public void Generate(TableSet tables)
    {
        var presets = Tiers
            .SelectMany(tier =>
                Handicaps.SelectMany(handicap =>
                    Presets(tier, handicap.Suffix, handicap.Sharpness, handicap.Press)
                )
            )
            .Concat(Beginners.SelectMany(tier => Presets(tier, "", 0, 0)))
            .Append(Preset("raceveryfirst", new(0, 0, Leash: 0.6)))
            .Append(Preset("time", new(0, 0)));
        tables.Add("ai2.json", new { ai = presets });
    }

    static object[] Presets(Tier tier, string suffix, double sharpness, double press)
    {
        var field = tier.Field.Plus(sharpness, press * tier.Press);
        var boss = tier.Boss.Plus(sharpness + press * BossFury, press * tier.Press);
        // One slip loses a survival race, so it is gentler.
        var survivors = tier.Field.Plus(sharpness - 0.06, press * tier.Press * 0.75);
        return
        [
            Preset($"race{tier.Name}{suffix}", field),
            Preset($"survive{tier.Name}{suffix}", survivors),
            Preset($"duel{tier.Name}{suffix}", boss),
        ];
    }

    // Skill is not linear in pace. From 0.6 up it only quickens the way out of bends; 0.45 costs a tenth of the pace, 0.3 a third.
    static object Preset(string name, Temper temper)
    {
        double Leading(double mildest, double sharpest) => Between(mildest, sharpest, temper.Sharpness);
        double Chasing(double mildest, double sharpest) => Between(mildest, sharpest, temper.Pursuit);
        double LeftBehind(double mildest, double sharpest) => Between(mildest, sharpest, 5 * temper.Pursuit);
        double Leashed(double metres) => Math.Round(metres * temper.Leash);
        int Chance(double mildest, double sharpest) => (int)Leading(mildest, sharpest);

        double AtMost(double limit, double value) =>
            value <= limit
                ? value
                : throw new InvalidDataException($"Drivers of \"{name}\" do {value}, and their cars {limit}");

        return new
        {
            presetname = name,
            sgskillmax = AtMost(MostPower, Chasing(0.35, 0.7)),
            mgskillmax = AtMost(MostPower, Chasing(0.37, 0.9)),
            fgskillmax = AtMost(MostPower, Chasing(0.4, 1.5)),
            sgskillmin = Leading(0.26, 0.44),
            mgskillmin = Leading(0.27, 0.48),
            fgskillmin = Leading(0.28, 0.6),
            sgcheatdistance = Leashed(Chasing(220, 75)),
            mgcheatdistance = Leashed(Chasing(170, 50)),
            fgcheatdistance = Leashed(Chasing(110, 20)),
            additionalcheatskill = AtMost(MostPowerLeftBehind, LeftBehind(0.4, 0.9)),
            cooldowndistance = Leashed(Leading(8, 80)),
            distbtwngroups = Leashed(Leading(4, 35)),
            extravelo = AtMost(MostSpeedLeftBehind, temper.Sprint),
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
    /// <param name="Sprint">How many m/s a car that was left behind gains. The fast cars of the late races need more.</param>
    readonly record struct Temper(double Sharpness, double Pursuit, double Leash = 1, double Sprint = 5)
    {
        public Temper Plus(double sharpness, double pursuit) =>
            this with
            {
                Sharpness = Sharpness + sharpness,
                Pursuit = Pursuit + pursuit,
            };
    }

    /// <param name="Press">How much harder all pursue a car that is about level with them.</param>
    sealed record Tier(string Name, Temper Field, Temper Boss, double Press = 0);
}
