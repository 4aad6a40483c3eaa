/*
 * Sends a rival from 50 behind at twice the player's speed and checks that it has slowed to
 * between 5 and 13 above that speed as it draws level.
 */
using Darodo.Playtest;

namespace Darodo.Game.Tests;

public sealed class PassingTests : GameTest
{
    [Fact]
    public void A_much_faster_rival_lifts_before_it_passes_a_moving_player()
    {
        var duel = new Skirmish(level: RaceSetup.TopLevel);
        duel.LineUp(ahead: -50, right: 6);
        var (player, rival) = (duel.Player.carHandler, duel.Rival.carHandler);
        rival.Node.Require<RigidBody>().Velocity = rival.Node.Forward * 60;

        // Runs before each frame, so it also holds the player at 30.
        bool IsPassed()
        {
            player.Node.Require<RigidBody>().Velocity = player.Node.Forward * 30;
            return player.Node.PointToLocal(rival.Node.Position).Z > 0;
        }
        RunUntil(IsPassed, 5);

        Assert.InRange(rival.GetSpeed() - player.GetSpeed(), 5, 13);
    }
}
