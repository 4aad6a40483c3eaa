/*
 * Starts several threads that reach for the lock on the same new folder together, and expects
 * exactly one to get it in each of 50 rounds.
 */
using System.Threading;

namespace Darodo.Engine.Tests;

public sealed class FolderLockTests : EngineTest
{
    const int Games = 4;

    [Fact]
    public async Task Of_several_games_started_at_once_on_a_new_folder_one_runs()
    {
        var patience = HeldFiles.LongestWait;
        // Losers must fail at once instead of waiting for the winner. The setting is shared, so it
        // is put back at the end.
        HeldFiles.LongestWait = TimeSpan.Zero;
        try
        {
            for (int round = 0; round < 50; round++)
            {
                string folder = Path.Combine(Home, $"{round}");
                using var start = new Barrier(Games);
                var games = Enumerable
                    .Range(0, Games)
                    .Select(_ =>
                        Task.Factory.StartNew(() => Runs(folder, start), TaskCreationOptions.LongRunning)
                    );
                Assert.Single(await Task.WhenAll(games), runs => runs);
            }
        }
        finally
        {
            HeldFiles.LongestWait = patience;
        }
    }

    static bool Runs(string folder, Barrier start)
    {
        start.SignalAndWait();
        try
        {
            using var held = FolderLock.Take(folder);
            // Holds the lock until each loser has failed; a loser that skipped its own signal
            // would leave the winner waiting for ever.
            start.SignalAndWait();
            return true;
        }
        catch (StartFailure)
        {
            start.SignalAndWait();
            return false;
        }
    }
}
