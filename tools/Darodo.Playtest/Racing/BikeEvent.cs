/*
 * Builds a three-lap RaceSetup whose Adjust callback cuts the opponents to one and sets the
 * marauders' number, timing, health and damage.
 */
namespace Darodo.Playtest;

/// <summary>A race with hover bikes, which no event of the game has.</summary>
public static class BikeEvent
{
    public static RaceSetup Setup(int track = 2) =>
        new()
        {
            Track = track,
            Laps = 3,
            Adjust = race =>
            {
                // Needs at least one enemy: an empty list gives a count of -1, which RemoveRange
                // rejects.
                race.enemies.RemoveRange(1, race.enemies.Count - 1);
                race.maraudersMaxCount = 2;
                race.maraudersMaxAppearances = 4;
                race.maraudersMaxActiveTime = 12;
                race.maraudersRespawnIndex = 1;
                race.maraudersMinPlayerPos = 5;
                race.maraudersHealth = 30;
                race.maraudersMachinegunDamage = 30;
                race.maraudersBarrelsDamage = 50;
            },
        };
}
