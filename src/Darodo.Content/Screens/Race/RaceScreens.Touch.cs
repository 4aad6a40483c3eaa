/*
 * Builds the on-screen controls for steering, nitro and weapons, and shares their nodes with the
 * components that work them, through HudParts and guicontrollers. The wheel, the arrows and both
 * weapon sets start hidden, so another component has to show the ones in use. TouchControls joins
 * them all and shows the whole only on a mobile device.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The controls of a touch screen. A desktop shows none of them.
public static partial class RaceScreens
{
    static Node TouchControls(HudParts parts)
    {
        var hud = parts.Hud;
        var wheel = Icon("steering", 460).Hidden().Into(out parts.Wheel.sController);
        var left = Icon("arrow_left", 260).Hidden().Into(out parts.Arrows.controlButtonLeft);
        var right = Icon("arrow_right", 260).Hidden().Into(out parts.Arrows.controlButtonRight);
        // The tutorial gets the same three sprites that the wheel and arrow components hold, not
        // copies.
        parts.Tutorial.carControlSprites =
        [
            wheel.Require<Sprite>(),
            left.Require<Sprite>(),
            right.Require<Sprite>(),
        ];
        hud.nitroContainerTransform = Column(Icon("arrow_up", 80), Icon("bolt", 120))
            .With(new GUINitro())
            .Offset(-HalfWidth + 200, -HalfHeight + 160);
        var controls = Group(
            hud.nitroContainerTransform,
            wheel,
            left,
            right,
            SwipeSet(hud),
            ButtonSet(hud),
            SpecialWeaponMark(hud)
        );
        // The hiding is on the inner group. Hud lists the outer one in objectsToHide, so switching
        // that on again does not bring the controls to a desktop.
        return Group(controls.Faded(0.7f).Hidden(!GlobalClass.Instance.DeviceIsMobile()))
            .Named("Touch controls");
    }

    static Node SwipeSet(guicontrollers hud)
    {
        hud.swipe_view = Icon("arrow_up", 240)
            .With(
                Shape("solid", 24, 240)
                    .Filled(SpriteMode.FillVertical)
                    .With(new ProgressBar())
                    .Offset(150, 0)
                    .Named("swipe_progress")
            )
            .With(Fade(0, 1, 0.1f))
            .Offset(900, 0)
            .Hidden();

        // The set and the view inside it are hidden separately, so both must be shown before the
        // arrow appears.
        return hud.weaponset_swipe = Group(hud.swipe_view).Named("Swipe set").Hidden();
    }

    static Node ButtonSet(guicontrollers hud) =>
        hud.weaponset_buttons = Group(
                Group(
                        Trigger("arrow_up", 1).Named("weapon_front").Offset(0, 130),
                        Trigger("arrow_down", 2).Named("weapon_back").Offset(0, -130)
                    )
                    .Named("main_weapons"),
                Group(WeaponIcons(out hud._iconsWeaponsButtons, 1)).Named("Icon sizes").Hidden()
            )
            .Offset(HalfWidth - 200, 0)
            .Named("Button set")
            .Hidden();

    /// <summary>
    /// The id tells the two buttons apart: 1 is the front weapon, 2 the back one.
    /// </summary>
    static Node Trigger(string icon, int id) =>
        Group(Gauge("radar", 230, 230), Icon(icon, 120)).Blocking().With(new GUIFire { _id = id });

    static Node SpecialWeaponMark(guicontrollers hud) =>
        hud.sw_enabler = Group(
                Bar(Palette.Violet, 200).Offset(0, -100).Named("sw_progress"),
                Icon("star", 140).Bursting(1.4f, 0.4f).Named("icon_effect")
            )
            .Offset(600, 0)
            .Hidden();
}
