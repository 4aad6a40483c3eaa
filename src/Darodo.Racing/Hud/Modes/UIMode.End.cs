namespace Darodo.Racing;

// The end of a race. An overlay queues its messages first; the sequence goes on when the last of them has faded.
public abstract partial class UIMode
{
    const int LastPodiumPlace = 2;

    /// <summary>An online race is over: the player's place, kills and car, and the race's key.</summary>
    public static event Action<int, int, int, string>? onlineRaceEnded;

    /// <summary>What the player's place earns can be worked out.</summary>
    public static event Action? placeSettled;

    protected virtual void RaceEnded()
    {
        if (raceAlreadyEnded)
            return;
        raceAlreadyEnded = true;
        raceRunning = false;
        raceFinished = true;
        finishTime = centerMessage.GetTimeRemaining();
        Hud.FadeForward(0, 0.5f, 1);
        Hud.sBlackWall.Active = Hud.menuIsOff = true;
        FadeSounds(0.3f, 1, UserSettings.Instance.SoundVolume);
        Race.MainCamera.Reset();
        SetVisible(false, true);
        bool isOnline = EnumHandler.IsMultiplayer(SeasonController.eventType);
        if (isOnline && SeasonController.raceEventSelected is SeasonController.PvpEvent online)
            onlineRaceEnded?.Invoke(
                Player.carPosition,
                Player.carAchievementStats!.numberOfKills,
                (int)UserSettings.Instance.CarID,
                online.pvpRaceKey
            );
        // The built-in server answers in between, and its rewards are saved together with these.
        if (!Race.resourceClass.tutorialMode)
            CallAfter(isOnline ? 0.1f : 0, () => placeSettled?.Invoke());
    }

    protected virtual void PreEnd()
    {
        raceFinished = false;
        Hud.FadeForward(0.5f, 0.6f, 0.5f);
        StartRoutine(EndOfRace(1));
    }

    protected virtual IEnumerable<Wait> EndOfRace(float secs)
    {
        FadeSounds(0.5f, 0, 0);
        yield return Wait.Seconds(secs);
        Hud.EndOfRace();
    }

    protected void AnnounceFinish()
    {
        Announce(Texts.get_u("finish") + "!", "", large: true);
        AnnouncePlace();
    }

    protected void AnnouncePlace(bool whiteFirst = false, bool large = true)
    {
        if (Player.carPosition <= LastPodiumPlace)
            Announce(Texts.get_u("congratulations") + "!", "", whiteFirst, large);
        Announce(Texts.get_u("you finished"), Ordinal(Player.carPosition), whiteFirst, large);
    }

    protected void AnnounceOver() =>
        Announce(Texts.get_modename(Race.EventInfo.raceMode), Texts.get_u("is over"), large: true);

    protected void AnnounceOutcome(bool won)
    {
        if (won)
            Announce(Texts.get_u("congratulations") + "!", "", large: true);
        Announce(
            Texts.get_u("you"),
            Texts.get_u(won ? "have won" : "have lost"),
            whiteFirst: true,
            large: true
        );
    }

    protected static string Ordinal(int place) => $"{place + 1}{Texts.get_suffix(place + 1)}";

    static void FadeSounds(float speed, float share, float effectsVolume)
    {
        MusicPlayer.instance?.ChangeVolume(speed, share);
        KCSoundController.ChangeVolume(speed, share);
        AudioFactory.Instance.UpdateVolume(effectsVolume);
    }

    void CenterMessageEndedTexts()
    {
        if (raceFinished)
            PreEnd();
    }
}
