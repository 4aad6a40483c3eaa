/*
 * Builds the race screen's messages, weapon signs, wrong-way sign, car markers and aiming cursor.
 * Most of it starts hidden or switched off, and the tweens, labels and nodes go to guicontrollers,
 * CenterMessage or the mode objects in HudParts, which bring them up. Weapon signs also carry a
 * callback into guicontrollers for the end of their tween. Sight differs from the rest: it hangs
 * its tree under the HUD camera itself and needs WeaponSlots to have run.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// Messages, signs and the markers over cars.
public static partial class RaceScreens
{
    static Node CentreMessages(guicontrollers hud)
    {
        // The queue is made first because the pieces below fill its fields: a fade and a slide for
        // the backing, a slide for the text and one fade for each label.
        var queue = hud.centerMessage = new CenterMessage();
        // The backing slides in from 300 units on the left and the text from 300 on the right, so
        // they meet in the middle.
        queue.s_bg = Group(Shape("fade_sides", 1800, 150).Tinted(Palette.Ink).Faded(0.8f))
            .With(queue.ta_bg = Fade(0, 1, 0.2f), queue.tp_bg = Slide(new(-300, 0, 0)))
            .Hidden();
        var text = Group(
                Part(Palette.White, out queue.l_text, out queue.tweenAlpha),
                Part(Palette.Amber, out queue.l_yellow_text, out queue.tweenAlpha2)
            )
            .With(queue.tp_text = Slide(new(300, 0, 0)));
        // Tied to the white label alone; the amber one does not bring up this shade.
        var shade = Group(Shape("fade_sides", 1700, 116).Tinted(Palette.Ink).Faded(0.55f))
            .ShownWith(queue.l_text);
        // The children go from back to front. The box is the area that takes the click for
        // SkipCenterText: 1400 by 200, which the scale makes 1750 by 250.
        return hud.centerObject = Box(
                1400,
                200,
                shade,
                queue.s_bg,
                text,
                Digits("", 59).Off().Offset(0, -100).Into(out hud._guiFinish)
            )
            .Blocking()
            .With(queue, new SkipCenterText { center_message = queue })
            .OnLayer(MessageLayer)
            .Scaled(1.25f)
            .Offset(0, 320)
            .Named("Centre message");

        static Node Part(Color color, out Label label, out AlphaTween fade) =>
            Digits("", 90, color).Aligned(Pivot.Left).Off().Into(out label).With(fade = Fade(0, 1, 0.15f));

        // Starts disabled, so nothing moves until the tween is switched on.
        static PositionTween Slide(Vector3 from) =>
            new()
            {
                From = from,
                Duration = 0.2f,
                Curve = Curve.EaseOut,
                Enabled = false,
            };
    }

    static Node PopUps(HudParts parts)
    {
        // A template, since each pop-up needs a label of its own. The container's scale makes the
        // font size 38 * 1.45, about 55.
        parts.PopUps.messaegPrefab = new(() => Digits("", 38).Aligned(Pivot.Left));
        return parts.PopUps.tContainer = Group().Named("Pop-ups").Scaled(1.45f).Offset(0, MapSize + 70);
    }

    /// <summary>
    /// The three signs share one place, so two shown together would cover each other.
    /// </summary>
    static Node WeaponSigns(guicontrollers hud) =>
        Group(
                Sign(
                        "hud_weapons_active",
                        "weapon",
                        Palette.Amber,
                        2.5f,
                        hud.WeaponIsActiveAnimationEnded,
                        out hud.taWeaponIsActive1
                    )
                    .Into(out hud.weaponActive),
                Sign(
                        "hud_weapons_disabled",
                        "lock",
                        Palette.Pale,
                        1.5f,
                        hud.WeaponDisabledAnimationEnded,
                        out hud.ta_weaponDisabled
                    )
                    .Into(out hud.weaponDisabled),
                Sign(
                        "hud_no_ammo",
                        "warning",
                        Palette.Red,
                        1.5f,
                        hud.NoAmmoAnimationEnded,
                        out hud.ta_weaponNoAmmo
                    )
                    .Into(out hud.weaponNoAmmo)
            )
            .Offset(-DialSize - 290, 246);

    /// <summary>
    /// The key serves both as the text to look up and as the node's name. The ended callback is
    /// passed on to the tween, which is also handed out.
    /// </summary>
    static Node Sign(string key, string icon, Color color, float seconds, Action ended, out AlphaTween tween) =>
        Group(Strip(560, 76), Row(Icon(icon, 46).Tinted(color), Word(key, 38, color).Limited(420)).Gap(14))
            .With(tween = Glimpse(seconds, ended))
            .Named(key)
            .Hidden();

    static Node WrongWay(guicontrollers hud) =>
        hud._guiWrongWay = Group(
                Shape("fade_sides", 1700, 170).Tinted(Palette.Red).Faded(0.8f),
                Row(Icon("warning", 110), Word("hud_wrong_way", 96)).Blinking()
            )
            .Offset(0, -560)
            .Named("Wrong way")
            .Hidden();

    static Node Markers(HudParts parts)
    {
        // Duel and Hunt hold the same node, so a change made by one mode is seen by the other.
        parts.Duel.s_boss_arrow = parts.Hunt.s_boss_arrow = Group(
                Icon("crown", 56).Tinted(Palette.Amber).Offset(0, 150),
                Gauge("boss_arrow", 80, 64).Tinted(Palette.Red).Offset(0, 90).Pulsing()
            )
            .With(new BossFollow())
            .Named("Boss marker")
            .Hidden();
        // The gauge has no size and draws nothing itself. It is the node that BossFollow sits on
        // and that Deathmatch receives, with glow and skull as its children.
        var skull = Gauge("boss_arrow", 0, 0)
            .With(
                Glow(Palette.Ink, 170).Offset(0, 110),
                Icon("skull", 84).Tinted(Palette.Red).Offset(0, 110).Pulsing()
            )
            .With(new BossFollow())
            .Named("Revenge marker")
            .Hidden()
            .Into(out parts.Deathmatch.s_revenge_skull);
        return Group(parts.Duel.s_boss_arrow, skull).Named("Markers");
    }

    /// <summary>The cursor reckons from the camera, so it hangs below that, as far off as the rest of the screen.</summary>
    static Node Sight(HudParts parts)
    {
        var hud = parts.Hud;
        // The negated position cancels the camera's own: with the camera at -10 in depth, the
        // child lies at +10 and so ends up at 0.
        var plane = hud.guiCam.Node.AddChild("Sight", -hud.guiCam.Node.LocalPosition);
        var cursor = hud.aimGUIDynamic = new AimGUIDynamic
        {
            parent = plane,
            menuCamera = hud.guiCam,
            nearScale = 1,
            farScale = 0.6f,
        };
        var sight = Gauge("sight", 140, 140).Into(out cursor.sprite);
        // Reads what WeaponSlots has stored; built earlier, the list would hold no slots.
        parts.Tutorial.weaponObjects = [parts.TimeTrial.weaponSlots, sight];
        // The plane returned here is already a child of the camera, while only the cursor inside
        // it starts hidden.
        return plane.With(Group(sight).Faded(0.85f).With(cursor).Named("Cursor").Hidden());
    }
}
