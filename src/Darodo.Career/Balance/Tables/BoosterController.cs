namespace Darodo.Career;

/// <summary>What each pre-race booster adds, and the boosters fitted for the next race.</summary>
public sealed class BoosterController : BalanceTable<BoosterController>
{
    /// <summary>The next booster that is chosen on the grid costs nothing. It is not stored.</summary>
    public static bool fromTheHouse;

    /// <summary>Not saved, and kept when the file is read again.</summary>
    public readonly List<BoosterType> installedBoosters = [];
    public string boosterInfoFile = "";
    public Booster[] boosters = [];

    public override void Init()
    {
        boosterInfoFile = "boosters2.json";
        ReadInformationAboutBoosters();
    }

    public void ReadInformationAboutBoosters() =>
        boosters = TableFile.Read(boosterInfoFile)["boosters"].Rows(ReadBooster);

    /// <summary>The last row of that type, else the first row.</summary>
    public Booster GetBoosterByType(BoosterType id) =>
        boosters.RowAt(Array.FindLastIndex(boosters, booster => booster.type == id));

    public void InstallBooster(BoosterType booster) => installedBoosters.Add(booster);

    public void UninstallBooster(BoosterType booster) => installedBoosters.Remove(booster);

    public bool BoosterInstalled(BoosterType booster) => installedBoosters.Contains(booster);

    static Booster ReadBooster(Json row)
    {
        var type = row["booster"].Text switch
        {
            "booster_health" => BoosterType.Health,
            "booster_shield" => BoosterType.Shield,
            "booster_damage" => BoosterType.Damage,
            _ => BoosterType.Nitro,
        };
        return new(
            type,
            row["nitro"].Float,
            row["health"].Int,
            row["shieldregen"].Float,
            row["damage"].Float,
            row["boosterimage"].Text
        );
    }

    /// <summary>Percents added to maximum nitro, health and shield, and to weapon damage.</summary>
    public readonly record struct Booster(
        BoosterType type,
        float nitro,
        int health,
        float shieldRegen,
        float damage,
        string spriteName
    )
    {
        /// <summary>The one figure that a booster of this type raises.</summary>
        public float Percent =>
            type switch
            {
                BoosterType.Health => health,
                BoosterType.Shield => shieldRegen,
                BoosterType.Damage => damage,
                _ => nitro,
            };
    }
}
