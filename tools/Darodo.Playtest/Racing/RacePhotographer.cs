/*
 * Takes pictures of a race's start, course and finish in three separate calls, numbered by one
 * shared counter so that names such as 07-race.png sort in the order of shooting.
 */
namespace Darodo.Playtest;

/// <summary>Lets a race run and saves numbered pictures of it. Without a folder it does nothing.</summary>
sealed class RacePhotographer(Playtester game, SceneManager hub, DirectoryInfo? folder)
{
    const float RaceInterval = 8;

    int taken;

    public void ShootStart()
    {
        if (folder is null)
            return;
        var start = hub.MainCamera.Node.Require<StartCamera>();
        foreach (
            var shot in Enum.GetValues<StartCamera.CameraSequence>()
                .Except([StartCamera.CameraSequence.BOOSTERS])
        )
        {
            // The values come in ascending order, and >= lets the wait end even if the camera has
            // already moved past this shot.
            game.Until(() => start.sequence >= shot, $"the shot {shot}");
            game.Wait(shot == StartCamera.CameraSequence.PRESTART ? 3 : 1);
            Shoot(shot.ToString().ToLowerInvariant());
        }
    }

    public void ShootRace()
    {
        // WaitFor doubles as the timer: a picture is taken when the interval passes without the
        // race ending.
        while (folder is not null && !game.WaitFor(() => !hub.modeManager.raceRunning, RaceInterval))
            Shoot("race");
    }

    public void ShootFinish()
    {
        for (int i = 0; i < 3 && folder is not null; i++)
        {
            game.Wait(2);
            Shoot("finish");
        }
    }

    void Shoot(string name)
    {
        folder!.Create();
        game.Shot(Path.Combine(folder.FullName, $"{++taken:00}-{name}.png"));
    }
}
