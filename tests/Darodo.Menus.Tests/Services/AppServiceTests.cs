namespace Darodo.Menus.Tests.Services;

public sealed class AppServiceTests : CloudTest
{
    [Fact]
    public void Reminders_are_set_for_what_the_player_waits_for_and_all_withdrawn_on_return()
    {
        var service = new Reminders();
        PlatformServices.Notifications = service;
        var manager = new Node("Data").Add(new NotificationManager { Enabled = false });
        _ = Profile;
        World.AnnouncePause(true);
        Assert.Empty(service.Pending);

        manager.Enabled = true;
        Fuel2.SpendFuel(2);
        Lottery.InitCrateTimings(100, 500);
        TickClock.Skip(TimeSpan.FromSeconds(100));
        World.AnnouncePause(true);
        Assert.Equal(
            [(0, 2 * Fuel2.timeToRechargeFuelUnit), (3, 400), (6, 172_800), (7, 604_800)],
            service.Pending.Select(reminder => (reminder.Id, reminder.DelaySeconds))
        );

        World.AnnouncePause(false);
        Assert.Empty(service.Pending);
        Assert.Equal(Enumerable.Range(0, 8), service.Withdrawn.Select(reminder => reminder.Id));
        Assert.All(
            service.Withdrawn,
            reminder => Assert.DoesNotContain("_not_", reminder.Title + reminder.Text)
        );
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 4)]
    public void Tickets_and_the_end_of_the_cup_have_reminders_too(bool entered, int cupReminder)
    {
        Register();
        PlayerLevel.Init(20, 0);
        Succeed(CloudCustomRequests.CloudRequestGetPvpRaceData);
        var events = OnlineEventsManager.Instance;
        if (entered)
            Succeed(() =>
                CloudCustomRequests.CloudRequestGetPvpRaceRewards(0, 0, 0, events.onlineCup.pvpEvent.pvpRaceKey)
            );
        CupTickets.Spend(2);
        new Node("Data").Add<NotificationManager>();
        World.AnnouncePause(true);
        Assert.Equal(
            [
                $"Reminder 1 in {2 * CupTickets.timeToRechargeUnit} s",
                $"Reminder {cupReminder} in {events.onlineCup.GetEvent().expirationTime + 180} s",
            ],
            Logged.Where(line => line.StartsWith("Reminder")).Select(line => line.Split(':')[0]).SkipLast(2)
        );
    }

    [Fact]
    public void The_screen_may_sleep_a_while_after_the_last_race()
    {
        new Node("Services").Add<SetWakeLock>();
        var race = new Node("Race").Add(
            new SetWakeLock
            {
                onEnableLock = SetWakeLock.WakeLock.TurnOn,
                onDisableLock = SetWakeLock.WakeLock.TurnOff,
            }
        );
        race.Enabled = false;
        Run(10);
        race.Enabled = true;
        Run(20);
        race.Enabled = false;
        Assert.Equal(15, RunUntil(() => !App.Current.KeepScreenOn), 0.1f);
    }

    [Fact]
    public void The_wait_for_fuel_counts_down_also_while_the_race_is_paused()
    {
        _ = Profile;
        Fuel2.SpendFuel(Fuel2.Amount);
        var offer = new Node("Offer").Add(new FuelOffer { l_time = Theme.Value().Require<Label>() });
        Clock.Scale = 0;
        TickClock.Skip(TimeSpan.FromSeconds(Fuel2.timeToRechargeFuelUnit - 62));
        RunFrames();
        Assert.Equal("WAIT: 2M", offer.l_time.Text);
        Run(30);
        Assert.Equal("WAIT: 1M", offer.l_time.Text);
        Run(33);
        Assert.Equal("GO RACE", offer.l_time.Text);
    }

    [Fact]
    public void The_refill_button_grants_the_pending_tank_increase_once()
    {
        _ = Profile;
        int capacity = Fuel2.MaxAmount;
        GlobalClass.Instance.tankIncrease = 2;
        var button = Theme.PrimaryButton("ok", () => { });
        var panel = new Node("Panel");
        button.Add(new RefillClick { panelToClose = panel });
        Theme.Root("Screen").With(button);

        for (int click = 0; click < 2; click++)
        {
            Run(0.5f);
            InputFeed.MovePointer(WidgetProbe.ClickPoint(button)!.Value);
            InputFeed.Tap(Key.MouseLeft);
            RunFrames(2);
        }

        Assert.Equal((capacity + 2, false), (Fuel2.MaxAmount, panel.Active));
    }

    sealed class Reminders : INotificationService
    {
        public List<Reminder> Pending { get; } = [];
        public List<Reminder> Withdrawn { get; } = [];

        public void Schedule(Reminder reminder) => Pending.Add(reminder);

        public void Withdraw(Reminder reminder)
        {
            Withdrawn.Add(reminder);
            Pending.RemoveAll(pending => pending.Id == reminder.Id);
        }

        public void ClearShown() { }
    }
}
