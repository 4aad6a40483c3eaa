using Darodo.Career;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>Writes the two season files from the campaign's list of events.</summary>
sealed class CampaignTable : ITableGenerator
{
    const int FirstFileRows = 100;
    const int Pack = 5;

    static readonly string[] TimeKeys = ["time1st", "time2nd", "time3rd", "time4th", "time5th"];

    public void Generate(TableSet tables)
    {
        var rows = CampaignEvent.ReadAll(tables).ConvertAll(Row);
        tables.Add("seasons12.json", new { seasons = rows.Take(FirstFileRows) });
        tables.Add("seasons22.json", new { seasons = rows.Skip(FirstFileRows) });
    }

    /// <summary>Where the n-th event of a run lies on the map (0..1).</summary>
    public static (double X, double Y) MapSpot(int n) => n % 2 == 0 ? (0.25, 0.55) : (0.7, 0.25);

    static JsonObject Row(CampaignEvent race)
    {
        var row = new JsonObject { ["index"] = race.Index };
        WritePlace(row, race);
        WriteRules(row, race);
        foreach (var (slot, reward) in CampaignRewards.Of(race).Index())
            row[$"r{slot}"] = reward;
        row["rr"] = race.Mode == "duel" ? Currencies.Cash : "0";
        // Cash, daily and revenge races may field five opponents from any row.
        for (int slot = 0; slot < Pack; slot++)
            Opponents.Write(row, race, slot);
        return row;
    }

    static void WritePlace(JsonObject row, CampaignEvent race)
    {
        (row["x"], row["y"]) = MapSpot(race.Step);
        (row["cx"], row["cy"]) = (0.83, 0.78);
        row["c"] = race.City;
        row["chi"] = race.Chapter;
        row["cbi"] = race.Step;
        row["tce"] = race.IsClosingRace ? 1 : ChapterLength;
        row["mcp"] = PowerNeeded(race.Level, slack: race.Mode == "duel" ? 6 : 8);
    }

    static void WriteRules(JsonObject row, CampaignEvent race)
    {
        int opponents = race.Mode switch
        {
            "time" => 0,
            "duel" => 1,
            _ => race.Index == 0 ? 3 : Pack,
        };
        int laps = Laps(race);
        row["racemode"] = race.Mode;
        row["trackid"] = race.Ring.Track;
        row["trackdirection"] = race.Ring.Direction;
        row["w"] = (City)race.Ring.Track is City.NorthSteel or City.DowntownSlums ? 1 : 0;
        row["totallaps"] = laps;
        row["eliminationinterval"] = race.Ring.EliminationSeconds(race.Level);
        row["enemiescount"] = opponents;
        // From the back of a staggered start, the first elimination would come too soon.
        bool isSurvival = race.Mode == "survive";
        // The first race is for beginners, who would not get past three cars in one lap.
        bool isFirst = race.Index == 0;
        row["startposition"] =
            isFirst ? 1
            : isSurvival ? Pack / 2
            : opponents;
        double headStart = race.Mode == "hunt" ? 1 : 0.4; // seconds for each opponent
        row["sd"] = opponents > 1 && !isSurvival && !isFirst ? Math.Round(headStart * opponents, 1) : 0;
        row["aipreset"] = Drivers(race);
        row["shrtc"] = race.Chapter >= 2 ? 1 : 0;
        row["do"] = 1;
        row["brakeson"] = race.Mode != "block";
        row["shieldregenon"] = true;
        row["nitroon"] = true;
        row["fragcasual"] = 1;
        row["fragrevenge"] = 2;
        if (race.Mode == "time")
            foreach (var (key, time) in TimeKeys.Zip(race.Ring.TargetTimes(race.Level, laps)))
                row[key] = time;
    }

    static int Laps(CampaignEvent race) =>
        race.Mode switch
        {
            "survive" => 999,
            "time" => 2,
            _ => race.Index == 0 ? 1 : race.Ring.LapsFor(race.Level),
        };

    // The presets of ai2.json: "monkey" is the clumsiest, "ace" has the sharpest bosses.
    static string Drivers(CampaignEvent race)
    {
        string skill = race.Chapter switch
        {
            0 => "monkey",
            1 => "rookie",
            < 4 => "easy",
            >= 8 => "ace",
            _ => "",
        };
        return race.Mode switch
        {
            "time" => "time",
            "hunt" => "racerookie", // it is a chase, and the escort's guns would decide it
            "duel" => "duel" + skill,
            "survive" => "survive" + skill,
            _ => race.Index == 0 ? "raceveryfirst" : "race" + skill,
        };
    }
}
