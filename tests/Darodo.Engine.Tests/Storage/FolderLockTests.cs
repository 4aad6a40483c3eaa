using System.Threading;

namespace Darodo.Engine.Tests;

public sealed class FolderLockTests : EngineTest
{
    [Fact]
    public void Of_several_games_started_at_once_on_a_new_folder_one_runs()
    {
        var patience = PatientReader.LongestWait;
        PatientReader.LongestWait = TimeSpan.Zero;
        for (int round = 0; round < 50; round++)
        {
            string folder = Path.Combine(Home, $"{round}");
            using var start = new Barrier(4);
            var games = Enumerable
                .Range(0, start.ParticipantCount)
                .Select(_ =>
                    Task.Factory.StartNew(
                        () =>
                        {
                            start.SignalAndWait();
                            return FolderLock.Take(folder);
                        },
                        TaskCreationOptions.LongRunning
                    )
                )
                .ToArray();
            Assert.ThrowsAny<AggregateException>(() => Task.WaitAll(games));
            Assert.Single(games, game => game.IsCompletedSuccessfully);
            games.First(game => game.IsCompletedSuccessfully).Result!.Dispose();
        }
        PatientReader.LongestWait = patience;
    }
}
