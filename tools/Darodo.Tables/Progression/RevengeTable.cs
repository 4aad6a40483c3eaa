/*
 * Builds one chain of events per boss out of the campaign's own events. Chain lays out the groups
 * and numbers the events, and Row turns each position into a table row, borrowing a template
 * event, a ring and a base level from the campaign. Row finds the boss's duel by position, so the
 * campaign list must stay in event order with ChapterLength events to a chapter.
 */
using Darodo.Career;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>Writes "revenge2.json": for each boss a short opening group of races, then groups of ten, each closed by a duel.</summary>
sealed class RevengeTable : ITableGenerator
{
    const int OpeningLength = 6;
    const int GroupLength = 10;
    /// <summary>
    /// Events in one city share a ring.
    /// </summary>
    const int EventsPerCity = 2;
    const int Laps = 2;

    /// <summary>
    /// Cycled by the index in the whole chain, so a new group doesn't restart it. A closing duel
    /// still uses up its turn.
    /// </summary>
    static readonly string[] Modes = ["race", "survive", "race", "time"];

    public void Generate(TableSet tables)
    {
        var campaign = CampaignEvent.ReadAll(tables);
        tables.Add(
            "revenge2.json",
            new { revenge = Enumerable.Range(0, Chapters).SelectMany(boss => Chain(boss, campaign)) }
        );
    }

    static IEnumerable<object> Chain(int boss, List<CampaignEvent> campaign)
    {
        // Whole division adds two groups for every four bosses: boss 5 gets 6 groups, so 6 + 5 *
        // 10 = 56 events, and groups 3 to 5 need a Pro car.
        int groups = 4 + boss / 4 * 2;
        int index = 0;
        for (int group = 0; group < groups; group++)
        {
            int length = group == 0 ? OpeningLength : GroupLength;
            for (int step = 0; step < length; step++)
                yield return Row(
                    new(boss, index++, group, step, length, NeedsPro: group >= groups / 2),
                    campaign
                );
        }
    }

    /// <summary>
    /// The level starts at the duel's and gains one per four events, so index 25 is 6 above it.
    /// Rings step three campaign events per city from the duel and wrap round at the end of the
    /// list.
    /// </summary>
    static object Row(Place place, List<CampaignEvent> campaign)
    {
        var (boss, index, group, step, length, needsPro) = place;
        var duel = campaign[(boss + 1) * ChapterLength - 1];
        var alike = campaign.FindAll(race => race.Mode == Modes[index % Modes.Length] && !race.IsClosingRace);
        var template = step == length - 1 ? duel : alike[(boss + index) % alike.Count];

        int city = index / EventsPerCity;
        var ring = campaign[(duel.Index + 3 * city) % campaign.Count].Ring;
        int level = duel.Level + index / 4;
        int[] times = ring.TargetTimes(level, Laps);
        var (x, y) = CampaignTable.MapSpot(index);
        return new
        {
            bi = boss,
            bicb = (int)duel.Boss,
            i = index,
            ri = group,
            cbi = step,
            tce = length,
            si = template.Index,
            pc = needsPro ? 1 : 0,
            c = city,
            x,
            y,
            t = ring.Track,
            tdir = ring.Direction,
            lp = Laps,
            t1 = times[0],
            t2 = times[1],
            t3 = times[2],
            t4 = times[3],
            t5 = times[4],
            lmin = level,
            lmax = level + 2,
            aip = group == 0 ? "easy" : "standard",
            mcp = PowerNeeded(level, slack: 8),
            rep = 1,
            r0 = "0",
            r1 = CampaignRewards.PartMaterial(index, level),
            r2 = CampaignRewards.PartMaterial(index + 1, level),
            r3 = CampaignRewards.WeaponMaterial(level),
            rr = template == duel ? Currencies.Cash : "0",
        };
    }

    /// <summary>
    /// Index runs on through the boss's chain, while Step restarts at 0 in each group.
    /// </summary>
    record struct Place(int Boss, int Index, int Group, int Step, int GroupLength, bool NeedsPro);
}
