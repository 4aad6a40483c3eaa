namespace Darodo.Playtest;

public sealed partial class Playtester
{
    /// <summary>Leaves the profile and the settings as a win of the next campaign event does, without racing it.</summary>
    public static void WinCurrentEvent()
    {
        int position = CampaignPage.Position;
        if (SeasonController.Instance.GetEvent(position).raceMode == RaceType.Duel)
            LocalSettings.Set(UserSettings.PendingOutroKey, 1);
        Cutscenes.Instance.MarkPopUpShow(position, won: true);
        UserSettings.Instance.UpdateSeasonsProgress(0);
    }

    /// <summary>Opens the races map for a player of level 28 at a campaign event, in a car that may enter it.</summary>
    public void OpenMap(int eventId, Action? prepare = null)
    {
        OpenMenu(
            TestProfile.Fresh,
            GlobalClass.Panel.Map,
            () =>
            {
                var player = UserSettings.Instance;
                WinUpTo(eventId, player);
                PlayerLevel.Init(27, 0);
                var car = EnumHandler.BossIdToCar(Math.Min(eventId / 7 + 2, 15));
                if (!player.CarOwned(car))
                    player.CarAdded(car);
                player.CarID = car;
                while (
                    player.PowerOf(car) < SeasonController.Instance.GetEvent(eventId).minCarPower
                    && UpgradeEverything(player)
                ) { }
                Fuel2.Refill();
                OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
                prepare?.Invoke();
            }
        );
        Wait(1);
    }

    /// <summary>Gives each part of the player's car one stage more. False if that made the car no better.</summary>
    public static bool UpgradeEverything(UserSettings player)
    {
        double before = player.PowerOf(player.CarID);
        var car = player.getCurrentCar()!;
        for (int part = 0; part < car.stages.Length; part++)
            car.stages[part]++;
        player.RebuildAllUpgradesForAllOwnedCars();
        return player.PowerOf(player.CarID) > before;
    }
}
