using Darodo.Career;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>Fills the grid of a campaign event. Slot 0 starts in front and is the strongest.</summary>
static class Opponents
{
    const int CarsToChooseFrom = 6;
    const int PreyArmourLevels = 36;
    const int BossArmourLevels = 9;
    const int PreySpeedLevels = 14;
    const int FastestPreyLevel = 62;
    const int BossSpeedLevels = 5;
    const int BodyColours = 8;
    const int BasePaint = -1;

    static readonly int[] LevelsBehind = [0, 1, 1, 2, 3];
    static readonly string[] FrontWeapons = ["machinegun", "missile", "mortar", "laser", "draingun"];
    static readonly string[] BackWeapons = ["mines", "bombs", "oil", "exploder"];

    public static void Write(JsonObject row, CampaignEvent race, int slot)
    {
        bool isBoss = race.Mode == "duel" && slot == 0;
        bool isPrey = race.Mode == "hunt" && slot == 0;
        string car = $"car{slot}";
        int model = (int)Car(race, slot);
        // A boss is hard by its pace and how it drives: a few upgrades have to be enough to outclass its car.
        int behind = isBoss ? 1 + SpeedEdge(model) : LevelsBehind[slot];
        int level = Math.Max(0, race.Level - behind);
        row[car + "id"] = model;
        row[car + "aitype"] = Role(race, slot);
        foreach (string part in new[] { "nitro", "ram", "aiweaponfront", "aiweaponback" })
            row[$"{car}{part}level"] = level;
        // A prey that has been passed must be able to get in front again.
        row[car + "speedlevel"] =
            isBoss ? level + BossSpeedLevels
            : isPrey ? Math.Min(level + PreySpeedLevels, FastestPreyLevel)
            : Math.Max(0, level - SpeedEdge(model) + (race.Chapter + 1) / 3);
        // One load of a weapon would otherwise end a hunt in its first seconds, and a duel with the boss's first wreck.
        int armour =
            isPrey ? PreyArmourLevels - level / 6 // early on, a level adds less
            : isBoss && race.Chapter > 0 ? BossArmourLevels
            : 0;
        foreach (string part in new[] { "health", "shield" })
            row[$"{car}{part}level"] = level + armour;
        row[car + "aiweaponfront"] = Weapon(FrontWeapons, race, slot);
        row[car + "aiweaponback"] = Weapon(BackWeapons, race, slot);
        row[$"c{slot}bc"] = slot == 0 ? BasePaint : (race.Index + 3 * slot) % BodyColours;
        row[$"c{slot}wc"] = BasePaint;
    }

    // In levels. A fast model would otherwise be far harder to beat than the events around it, and a heavy one easier.
    static int SpeedEdge(int model) =>
        (int)Math.Round(120 * (CarLadder.All.First(car => car.Id == model).Build.Speed - 1));

    static CarIDs Car(CampaignEvent race, int slot)
    {
        // The first boss returns for the closing race, with the last four behind.
        if (race.IsClosingRace)
            return slot == 0 ? CarIDs.NecrolancerPro : EnumHandler.BossIdToCar(Chapters - slot);
        if (race.Mode == "duel" && slot == 0)
            return race.Boss;

        // The cars of the recent bosses; the chapter's own is kept for the duel.
        int[] bosses =
        [
            .. Enumerable
                .Range(Math.Max(0, race.Chapter - CarsToChooseFrom), CarsToChooseFrom + 1)
                .Where(boss => boss != race.Chapter),
        ];
        int boss = bosses[(race.Index + slot) % bosses.Length];
        var car = EnumHandler.BossIdToCar(boss);
        return race.Chapter - boss > 3 ? EnumHandler.GetProCarByCarID(car) : car;
    }

    static string Role(CampaignEvent race, int slot) =>
        (race.Mode, slot) switch
        {
            ("hunt", 0) => "boss",
            ("hunt", _) => "follower",
            ("duel", 0) => "duelist",
            (_, 0) => "leader",
            _ => "default",
        };

    // Each season brings one more kind into play.
    static string Weapon(string[] kinds, CampaignEvent race, int slot) =>
        "weapon_" + kinds[(race.Index + slot) % Math.Min(kinds.Length, 2 + race.Chapter / 4)];
}
