/*
 * Checks how the countdown, keys, touches and a settings slider act on the player's car and the
 * race screen. Input goes in through InputFeed and takes effect in the frames run after it; shell
 * counts, nitro and the state of the screen then show what it did. BeginArmed prepares a car with
 * a rocket launcher in front and mines at the back. Where a touch screen matters, its flag is set
 * before the race is loaded.
 */
namespace Darodo.Racing.Tests.Hud;

public sealed class RaceInputTests : RaceScreenTest
{
    static CarWeapon Weapons => Race.PlayerCar.Require<CarWeapon>();

    /// <summary>
    /// The times count from the start of the countdown. In a delayed start the cars leave at about
    /// 4.6 seconds, well before the input opens at about 7.
    /// </summary>
    [Theory]
    [InlineData(StartType.Standing, 7.1f)]
    [InlineData(StartType.Delayed, 4.6f)]
    public void The_countdown_releases_the_cars_on_time_and_opens_the_input_at_go(
        StartType start,
        float release
    )
    {
        new RaceSetup
        {
            Adjust = race =>
            {
                race.startMode = start;
                race.startDelay = 2;
            },
        }.Load();
        float began = 0;
        Race.MainCamera.Node.Require<StartCamera>().numerationStarted += () => began = Clock.Now;

        RunUntil(
            () => began > 0 && Race.cars.Exists(car => car.Node.Require<RigidBody>().Velocity.Length() > 1),
            30
        );
        Assert.InRange(Clock.Now - began, release, release + 0.8f);
        RunUntil(() => !Hud.menuIsOff);
        // This wait starts only after a car was seen moving. A standing start may get here as late
        // as 7.1 + 0.8 = 7.9, while for a delayed one 4.6 + 0.8 = 5.4 is long past and 7.2 is the
        // limit.
        Assert.InRange(Clock.Now - began, 7.05f, MathF.Max(7.2f, release + 0.8f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_brake_key_works_unless_the_event_takes_the_brakes_away(bool brakes)
    {
        Begin<UIBlock>(RaceType.Block, race => race.breaksAreOn = brakes);
        InputFeed.Press(Key.S);
        Run(0.5f);
        Assert.Equal(brakes, Hud.isBrakePressed);
    }

    [Fact]
    public void The_counter_follows_the_mounted_weapon_until_it_is_empty()
    {
        BeginArmed();
        Weapons.FrontWeapon.ResetShellCount(1);
        InputFeed.Tap(Key.Q);
        Run(2);
        Assert.Equal("0", Hud.front.l_ammo.Text);
        Assert.Contains(PopUps, line => line.EndsWith(" DEPLETED"));

        // The weapon is empty by now, so this press shows the no-ammo sign, which is gone again
        // within two seconds.
        InputFeed.Tap(Key.Q);
        RunFrames(2);
        Assert.True(Hud.weaponNoAmmo.Active);
        Run(2);
        Assert.False(Hud.weaponNoAmmo.Active);
    }

    [Fact]
    public void A_trigger_that_is_let_go_after_the_end_stops_the_gun()
    {
        Begin<UIHunt>(RaceType.Hunt);
        RunUntil(() => Hud.isActive, 60);
        Weapons.Init([WeaponType.Machinegun, WeaponType.Mine], 1, 1);
        Weapons.FrontWeapon.ResetShellCount(500);
        InputFeed.Press(Key.Q);
        Run(0.5f);
        ((HuntManager)Race.modeManager).cBoss!.Explode(Vector3.Zero, WeaponType.Machinegun, true);
        RunFrames(2);
        // The boss's death has ended the hunt while the key was still down, and the release must
        // get through all the same.
        InputFeed.Release(Key.Q);
        RunFrames(2);

        int rounds = Weapons.FrontWeapon.GetAmmo();
        Run(1);
        // Fewer than 500 rounds proves that the gun had fired at all.
        Assert.InRange(rounds, 400, 499);
        Assert.Equal(rounds, Weapons.FrontWeapon.GetAmmo());
    }

    /// <summary>
    /// From x 1500 a swipe upwards fires the front weapon and one downwards the back weapon; from
    /// 300 it lights the nitro. A swipe of 24 is too short and 25 is enough.
    /// </summary>
    [Theory]
    [InlineData(1500, 24, "")]
    [InlineData(1500, 25, "front")]
    [InlineData(1500, -25, "back")]
    [InlineData(300, 24, "")]
    [InlineData(300, 25, "nitro")]
    public void A_swipe_acts_once_it_is_longer_than_a_quarter_inch(float x, float rise, string expected)
    {
        GlobalClass.hasTouchScreen = true;
        BeginArmed();
        var (front, back) = (Weapons.FrontWeapon.GetAmmo(), Weapons.BackWeapon.GetAmmo());
        foreach (
            var (stage, y) in new[]
            {
                (TouchStage.Began, 0),
                (TouchStage.Moved, rise),
                (TouchStage.Ended, rise),
            }
        )
        {
            InputFeed.Touch(0, stage, new(x, 500 + y));
            RunFrames(10);
        }

        // Joined into one string, a second action would show up too, as in "frontnitro".
        string done =
            (Weapons.FrontWeapon.GetAmmo() < front ? "front" : "")
            + (Weapons.BackWeapon.GetAmmo() < back ? "back" : "")
            + (Race.PlayerCar.Require<CarNitro>().isNitro ? "nitro" : "");
        Assert.Equal(expected, done);
    }

    [Fact]
    public void On_a_touch_screen_a_click_starts_the_tutorial_and_its_hint_sits_on_the_wheel()
    {
        GlobalClass.hasTouchScreen = true;
        LocalSettings.Set("controls_type", (int)ControlsType.Joystick);
        new RaceSetup { Mode = RaceType.Tutorial }.Load();
        RunUntil(() => TutorialBeginMenu.Instance is { isActive: true });
        InputFeed.Tap(Key.MouseLeft);
        RunUntil(() => Find.First<TouchWheelTut>() is not null);
        Run(0.2f);

        var seen = Hud.guiCam.WorldToScreen(Find.First<TouchWheelTut>()!.Node.Position);
        Assert.True(CarControlData.activeZoneLeft.Width > 0);
        Assert.InRange(Vector2.Distance(new(seen.X, seen.Y), CarControlData.activeZoneLeft.Centre), 0, 2);
    }

    [Fact]
    public void A_steering_slider_stores_nothing_until_it_is_moved_and_then_comes_back_there()
    {
        Slider Open()
        {
            var slider = new Node("Slider").Add(new Slider { Value = 0.2f });
            slider.Node.Add(new GUISensitivity { valueLabel = new Node("Value").Add<Label>() });
            RunFrames();
            return slider;
        }
        var first = Open();
        Assert.False(LocalSettings.Has("SteerSensitivity"));
        first.Value = 0.5f;
        // 0.5 on the slider is stored as 1, and the new slider, which starts at 0.2, has to turn
        // that back into 0.5.
        Assert.Equal((1, 0.5f), (LocalSettings.Float("SteerSensitivity"), Open().Value));
    }

    [Fact]
    public void Weapons_stop_answering_once_the_delay_is_over()
    {
        BeginArmed();
        int rounds = Weapons.BackWeapon.GetAmmo();
        // At 0.9 seconds the delay of 1 is still running; at 1.1 it is over and the E key fires
        // nothing.
        Hud.PauseCarAfterDelay(1, false);
        Run(0.9f);
        Assert.True(Hud.isActive);
        Run(0.2f);
        InputFeed.Tap(Key.E);
        Run(0.5f);
        Assert.Equal(rounds, Weapons.BackWeapon.GetAmmo());

        Hud.SetActiveState(true);
        InputFeed.Tap(Key.E);
        Run(0.5f);
        Assert.Equal(rounds - 1, Weapons.BackWeapon.GetAmmo());
    }

    void BeginArmed()
    {
        Begin<UIRace>(RaceType.Race, race => race.enemies.Clear());
        Weapons.Init([WeaponType.RocketLauncher, WeaponType.Mine], 1, 1);
        // The screen takes up the weapons just given, so this follows Init, and the wait keeps a
        // test from pressing keys too early.
        Hud.SetWeapons();
        RunUntil(() => Hud.weaponActive.Active);
    }
}
