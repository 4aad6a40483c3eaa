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
                race.enemies.RemoveRange(1, race.enemies.Count - 1);
                (race.maraudersMaxCount, race.maraudersMaxAppearances, race.maraudersMaxActiveTime) = (
                    2,
                    4,
                    12
                );
                (race.maraudersRespawnIndex, race.maraudersMinPlayerPos) = (1, 5);
                (race.maraudersHealth, race.maraudersMachinegunDamage, race.maraudersBarrelsDamage) = (
                    30,
                    30,
                    50
                );
            },
        };
}
