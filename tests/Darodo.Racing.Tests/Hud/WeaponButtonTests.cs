/*
 * Checks which of four hit boxes take touches while a switcher swaps the main and special weapon
 * groups. Each group has a weapon box, used to fire, and a group box, used to swap, and the two
 * must never be enabled together. One click on the special group has to flip all four.
 */
namespace Darodo.Racing.Tests.Hud;

public sealed class WeaponButtonTests : GameTest
{
    [Fact]
    public void Only_the_selected_weapons_take_touches_and_the_other_group_swaps_back()
    {
        Node main = Button(),
            special = Button();
        var switcher = new Node("Switcher").Add(
            new WeaponSwitcher
            {
                tweenMainPosition = main.Add<PositionTween>(),
                tweenMainScale = main.Add<ScaleTween>(),
                tweenSpecialPosition = special.Add<PositionTween>(),
                tweenSpecialScale = special.Add<ScaleTween>(),
                wcFront = Button().Require<HitBox>(),
                wcSpecial = Button().Require<HitBox>(),
            }
        );
        RunFrames();
        // In the order front weapon, special weapon, main group, special group: the main weapon is
        // selected, so its own group box is off and the other group's box is on, ready for the
        // swap.
        Assert.Equal((true, false, false, true), Touchable());
        Pointer.Click(special.With(new WeaponSwitchClick { wpnSwitcher = switcher }));
        Assert.Equal((false, true, true, false), Touchable());

        static Node Button() => new Node("Button").With(new HitBox());

        (bool, bool, bool, bool) Touchable() =>
            (
                switcher.wcFront!.Enabled,
                switcher.wcSpecial.Enabled,
                main.Require<HitBox>().Enabled,
                special.Require<HitBox>().Enabled
            );
    }
}
