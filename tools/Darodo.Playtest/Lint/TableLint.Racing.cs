/*
 * Checks what a race looks up once it starts: driver presets, gun rows, car physics and the
 * built-in answer for online races. Most tests ask for positive numbers and sensible ranges, since
 * a row can exist and still be of no use. The Rises helper at the end serves both the skill ranges
 * of drivers and the gear ratios of cars. Each method adds to the shared problem list and carries
 * on, so one bad row does not hide the next.
 */
namespace Darodo.Playtest;

// The tables that a race reads: drivers, weapons, physics, and the online races that need no server.
public sealed partial class TableLint
{
    static readonly string[] SideRacePresets = ["race", "survive", "duel"];
    static readonly string[] Handicaps = ["", "easy", "monkey"];

    void CheckDrivers()
    {
        void Has(string preset, string user) =>
            Require(
                AIModification.Instance.PresetAvailable(preset),
                $"{user} names the unknown drivers \"{preset}\""
            );

        foreach (var race in Events)
        {
            Has(race.aiPreset, $"Event {race.eventID}");
            Has(race.aiPresetMax, $"The replay of event {race.eventID}");
        }
        // Joins each family with each handicap, which makes nine names, from "race" and "raceeasy"
        // to "duelmonkey". The empty handicap stands for the bare family name.
        foreach (string family in SideRacePresets)
        foreach (string handicap in Handicaps)
            Has(family + handicap, "A side race");
        // The lower skill must be above 0 and the upper at least as high, so 0.2 to 0.2 passes
        // while 0 to 0.5 fails.
        foreach (var preset in AIModification.Instance.settings)
            Require(
                Rises(0, preset.sgSkillMin, preset.sgSkillMax)
                    && Rises(0, preset.mgSkillMin, preset.mgSkillMax)
                    && Rises(0, preset.fgSkillMin, preset.fgSkillMax)
                    && preset.coolDownDistance > 0,
                $"The drivers \"{preset.presetName}\" lack a range of skill or room to ease off"
            );
    }

    void CheckGuns()
    {
        foreach (var weapon in Items.UpgradableWeapons)
        {
            // A newly made AISettings is enough, because the question is whether AggressionWith
            // knows the weapon, not what a given preset says.
            Require(
                new AIModification.AISettings().AggressionWith(weapon) != null,
                $"Computer drivers do not know how eagerly to fire {weapon}"
            );
            Require(
                Weapons.Instance.GetGunInfoStruct(weapon)
                    is { ammunition: > 0, rateOfFire: > 0, damageOnBody: > 0 } gun
                    && gun.aimRangeMin < gun.aimRangeMax,
                $"weapons2 has no usable row for {weapon}"
            );
        }
        Require(
            Weapons.Instance.gunInfo.All(gun => gun.type != WeaponType.None),
            "weapons2 names an unknown weapon"
        );
    }

    void CheckPhysics()
    {
        // The reader gives a car without a row the first one.
        bool hasRows = TableFile.Read("physics2.json")["physics"].Count > 0;
        foreach (var car in Cars)
        {
            // Comparing carID exposes the reader's substitute row, which belongs to another car.
            // The hasRows test comes first so that the reader is not asked when the table is
            // empty.
            if (hasRows && CarPhysics.Instance.GetCarPhysics((int)car) is var row && row.carID == car)
                Require(
                    row
                        is {
                            vehicleWeight: > 0,
                            maxPower: > 0,
                            maxTorque: > 0,
                            finalDriveRatio: > 0,
                            numberOfGears: > 0
                        }
                        && Rises(0, [.. Enumerable.Reverse(row.gearRation)]),
                    $"{car} lacks weight, power or falling gear ratios"
                );
            else
                problems.Add($"physics2 has no row for {car}");
        }
    }

    /// <summary>
    /// Parses the fake response with the same reader that turns JSON into online events, then
    /// checks that both kinds of race came out of it.
    /// </summary>
    void CheckFallbackAnswer()
    {
        var races = OnlineEventsManager.Instance.ReadEventsFromJson(
            FakePvpResponse.Instance.GetFakePvpResponseJson()
        );
        foreach (var kind in new[] { RaceEventType.OnlineCup, RaceEventType.OnlineSeries })
            Require(races.Exists(race => race.eventType == kind), $"The fallback answer has no {kind} race");
        foreach (var race in races)
            Require(
                race.pvpEnemyStats.All(rival =>
                    rival is { avgSpeed: > 0, roadPoints.Count: > 0, name.Length: > 0 }
                ),
                $"Fallback race {race.eventID} has a rival without a name, a pace or a recorded run"
            );
        // Index runs after the filter, so it numbers the series races alone. Their extra1 must
        // read 0, 1, 2 in list order, whatever cup races stand between them.
        foreach (var (index, race) in races.Where(race => race.eventType == RaceEventType.OnlineSeries).Index())
            Require(
                race.extra1 == index && race.rewardItems is [_, ..],
                $"Race {index} of the fallback series is out of order or has no reward"
            );
    }

    /// <summary>
    /// The first value must be above from, and later ones may repeat but not fall. Gears arrive
    /// reversed, so 3.2, 2.1, 1.0 is tested as 1.0, 2.1, 3.2 and passes. At least one value is
    /// needed, because values[0] is read unconditionally.
    /// </summary>
    static bool Rises(float from, params float[] values) =>
        values[0] > from && values.Zip(values.Skip(1)).All(pair => pair.First <= pair.Second);
}
