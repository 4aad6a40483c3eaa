namespace Darodo.Tables;

/// <summary>Writes the computer drivers' presets: each kind of race for each stretch of the campaign.</summary>
sealed class DriverTable : ITableGenerator
{
    const double BossLeash = 0.55;

    /// <summary>How much sharper a boss is with a car that is about level with it. Duels are lost by being wrecked.</summary>
    const double BossFury = 0.6;

    // The first chapter forgives any car.
    static readonly Tier Clumsy = new("monkey", Field: new(0.02, 0.04), Boss: new(0, 0, BossLeash));

    // A leader always waits much alike, for the sake of a poor driver. It is the pursuit that sharpens.
    static readonly Tier[] Tiers =
    [
        new(
            "easy",
            Field: new(0.12, 0.25),
            Boss: new(0.15, 0.2, BossLeash),
            Press: 0.6,
            FieldGrit: 0.2,
            BossGrit: 1
        ),
        new(
            "",
            Field: new(0.14, 0.15),
            Boss: new(0.15, 0.15, BossLeash),
            Press: 0.95,
            FieldGrit: 0.8,
            BossGrit: 2.5
        ),
        new(
            "ace",
            Field: new(0.16, 0.1),
            Boss: new(0.2, 0.15, BossLeash),
            Press: 1.15,
            FieldGrit: 0.8,
            BossGrit: 2.5
        ),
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
            .Concat(Presets(Clumsy, "", 0, 0))
            .Append(Preset("raceveryfirst", new(0, 0, Leash: 0.6)))
            .Append(Preset("time", new(0, 0)));
        tables.Add("ai2.json", new { ai = presets });
    }

    static object[] Presets(Tier tier, string suffix, double sharpness, double press)
    {
        var field = tier.Field.Plus(sharpness, press * tier.Press, press * tier.FieldGrit);
        var boss = tier.Boss.Plus(sharpness + press * BossFury, press * tier.Press, press * tier.BossGrit);
        // One slip loses a survival race, so it is gentler.
        var survivors = tier.Field.Plus(
            sharpness - 0.06,
            press * tier.Press * 0.75,
            press * tier.FieldGrit / 2
        );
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

        return new
        {
            presetname = name,
            sgskillmax = Chasing(0.42, 0.7),
            mgskillmax = Chasing(0.45, 0.9),
            fgskillmax = Math.Round(Chasing(0.48, 1.2) + 0.5 * temper.Grit, 2),
            sgskillmin = Leading(0.26, 0.44),
            mgskillmin = Leading(0.27, 0.48),
            fgskillmin = Math.Round(Leading(0.28, 0.52) + 0.1 * temper.Grit, 2),
            sgcheatdistance = Leashed(Chasing(220, 100)),
            mgcheatdistance = Leashed(Chasing(170, 70)),
            fgcheatdistance = Leashed(Chasing(110, 30)),
            additionalcheatskill = LeftBehind(0.4, 0.9),
            cooldowndistance = Leashed(Leading(8, 80)),
            distbtwngroups = Leashed(Leading(4, 35)),
            extravelo = Math.Round(LeftBehind(3, 12) + 10 * temper.Grit, 2),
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
    /// <param name="Grit">Speed beyond that, most of all for a car that trails. It settles close races, so it is for equals.</param>
    readonly record struct Temper(double Sharpness, double Pursuit, double Leash = 1, double Grit = 0)
    {
        public Temper Plus(double sharpness, double pursuit, double grit = 0) =>
            new(Sharpness + sharpness, Pursuit + pursuit, Leash, Grit + grit);
    }

    /// <param name="Press">How much harder all pursue a car that is about level with them. Field and boss also show more grit then.</param>
    sealed record Tier(
        string Name,
        Temper Field,
        Temper Boss,
        double Press = 0,
        double FieldGrit = 0,
        double BossGrit = 0
    );
}
