/*
 * Checks small race-screen widgets one at a time, each built by hand on bare nodes. A test hangs
 * the component and whatever it refers to on a node, drives it by a direct call or a click and,
 * where the result needs time, lets frames pass with Run or RunFrames before it reads labels,
 * sprites or positions. With hands back the node and Add hands back the component, which is why
 * the set-ups mix the two. The enemy bars and the crosshair get no reference to the cars they
 * follow, so they have to find them in the world.
 */
using Darodo.Content;

namespace Darodo.Racing.Tests.Hud;

/// <summary>Pieces that a race screen can be built with, but that the shipped one does without.</summary>
public sealed class SpareHudPieceTests : GameTest
{
    [Fact]
    public void A_banner_shown_again_as_it_fades_stays_its_full_time_and_then_hides()
    {
        var node = new Node("Banner").With(new Label());
        var name = node.AddChild("l_carname").With(new Label());
        var banner = node.Add(new CarEliminatedText { tweenAlpha1 = Fade(node), tweenAlpha2 = Fade(name) });

        banner.Show("Oscar");
        Run(2.2f);
        // The second call comes 2.2 s after the first. The banner must still be opaque 1.9 s
        // later, 4.1 s after the first call, and gone after another 0.8 s, so each call has to
        // restart the full time and drop what is left of the earlier fade.
        banner.Show("Rusty");
        Run(1.9f);
        Assert.Equal((true, "Rusty", 1f), (node.Active, banner.lCarname.Text, banner.lCarname.Alpha));
        Run(0.8f);
        Assert.False(node.Active);

        // Added disabled, so that no fade runs before the banner is shown.
        static AlphaTween Fade(Node of) =>
            of.Add(
                new AlphaTween
                {
                    From = 0,
                    To = 1,
                    Duration = 0.5f,
                    Enabled = false,
                }
            );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Merged_weapon_buttons_show_one_icon_at_a_time_and_both_when_parted(bool front)
    {
        var (frontIcon, backIcon) = (new Node("Front").With(new Sprite()), new Node("Back").With(new Sprite()));
        var merger = new Node("Merger").Add(
            new UIMainWeaponMerger
            {
                taFrontWIcon = frontIcon.Add<AlphaTween>(),
                taBackWIcon = backIcon.Add<AlphaTween>(),
                tpFrontWeapon = frontIcon.Add<PositionTween>(),
                tpBackWeapon = backIcon.Add<PositionTween>(),
            }
        );

        merger.Merge(front);
        Assert.Equal((front, !front), (frontIcon.Active, backIcon.Active));
        // With front true the pair goes from (shown, hidden) to (hidden, shown); Unmerge must then
        // bring back the hidden one, whichever it is.
        merger.SwitchOnlyIcons();
        Assert.Equal((!front, front), (frontIcon.Active, backIcon.Active));
        merger.Unmerge();
        Assert.True(frontIcon.Active && backIcon.Active);
    }

    [Fact]
    public void An_unbound_counter_reads_zero_and_one_without_a_label_removes_itself()
    {
        // The label starts at "7", so reading "0" proves that the counter wrote to it.
        var label = new Node("Counter").With(new GUIAmmoBack()).Add(new Label { Text = "7" });
        var blind = new Node("Blind").Add<GUIAmmoMax>();
        Run(0.1f);
        Assert.Equal(("0", false), (label.Text, blind.IsAlive()));
    }

    [Fact]
    public void Each_enemy_gets_one_plain_bar()
    {
        _ = new Node("Rival") { Tag = "Enemy", Position = new(4, 0, 9) };
        _ = new Node("Own car") { Tag = "Player" };
        new Node("Bars").Add(
            new GUICarStatsManager
            {
                carStatsPrefab = new(() => new Node("Bar").With(new GUICarStats()).Hidden()),
            }
        );
        RunFrames();
        // Single fails on no bar and on two, so it also shows that the car tagged Player gets
        // none.
        Assert.Equal(new(4, 0, 9), Assert.Single(Find.All<GUICarStats>()).Node.Position);
    }

    [Theory]
    [InlineData(true, "active_dot")]
    [InlineData(false, "not_active_dot")]
    public void The_fight_dot_has_a_picture_for_either_state(bool fighting, string picture)
    {
        var dot = new Node("Dot").Add(new Sprite { Atlas = RaceScreens.HudArt });
        dot.Node.Add(new MachineGunAim { sprite = dot }).SetIsActiveFight(fighting);
        Assert.Equal(picture, dot.SpriteName);
        // SpriteName is only a name; this makes sure that the atlas really holds a picture for it.
        Assert.True(RaceScreens.HudArt.Has(picture));
    }

    /// <summary>
    /// The heights follow from the sizes as 0.55 - size * 7 / 3: a size of 0.03 gives 0.55 - 0.07 =
    /// 0.48. A wall behind the car counts as no wall, which leaves size 0 at the full height.
    /// </summary>
    [Theory]
    [InlineData(20, 0.03f, 0.48f)]
    [InlineData(100, 0.01f, 0.5267f)]
    [InlineData(-20, 0, 0.55f)]
    public void The_fixed_crosshair_grows_and_sinks_as_a_wall_comes_nearer(float wall, float size, float height)
    {
        new Node("Car") { Tag = "Player" }.AddChild("ViewPoint");
        // The box is 1 deep, so moving its centre by 0.5 puts the near face exactly at the
        // distance under test.
        new Node("Wall") { Position = new(0, 0, wall + 0.5f) }.Add(new CollisionBox { Size = Vector3.One });
        var crosshair = new Node("Crosshair").With(new AimGUIStatic());
        Run(1);
        Assert.Equal(size, crosshair.LocalScale.X, 0.0005f);
        Assert.Equal(height, crosshair.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void The_forward_button_goes_there_and_back()
    {
        var button = new Node("Button").With(new GUIPause2());
        foreach (float expected in new[] { -10, 1 })
        {
            Pointer.Click(button);
            Assert.Equal(expected, GlobalClass.Instance.forwardValue);
        }
    }

    [Fact]
    public void A_reload_fill_runs_up_stays_empty_once_unloaded_and_may_take_no_time()
    {
        var icon = new Node("Icon").Add<Sprite>();
        var reloader = icon.Node.Add<WeaponReloaderUI>();
        reloader.startReload(2);
        Run(1);
        Assert.Equal(0.5f, icon.FillAmount, 0.02f);
        reloader.setUnloaded();
        // The cancelled fill had 1 s left, so 2 s is long enough to expose one that is still
        // running.
        Run(2);
        Assert.Equal(0, icon.FillAmount);
        reloader.setLoaded();
        Assert.Equal(1, icon.FillAmount);
        // A duration of zero must give a full icon, not a division by zero.
        reloader.startReload(0);
        RunFrames();
        Assert.Equal(1, icon.FillAmount);
    }
}
