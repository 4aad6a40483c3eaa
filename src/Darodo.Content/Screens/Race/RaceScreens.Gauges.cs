/*
 * Builds the node trees of the lower race HUD: minimap, life bars, speed dial with its nitro ring,
 * weapon slots, signature mark, brake sign and respawn button. Each method returns a tree already
 * offset for its place. While building, it hands single sprites and labels to the logic objects
 * held in HudParts or guicontrollers, through Into and out arguments, so what the logic drives is
 * the very node on screen. WeaponSlots must run before Sight, which reads the slots it stores.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The bottom corners: minimap and life on the left, weapons and speed on the right.
public static partial class RaceScreens
{
    /// <summary>
    /// WeaponSlots, Signature and WeaponSigns count their offsets from this size, so they move
    /// along when it changes. The bolt, the glow and the nitro key cap keep fixed offsets and would
    /// have to be moved by hand.
    /// </summary>
    const int DialSize = 440;
    /// <summary>
    /// Also places the neighbours: the life bars are centred at 400 + 300 = 700 and the pop-ups
    /// stand at a height of 400 + 70 = 470.
    /// </summary>
    const int MapSize = 400;

    static readonly Color HealthColor = Color.Hex(0x7bea5e);
    static readonly Color NitroColor = Color.Hex(0xffb22e);

    static Node Minimap(HudParts parts)
    {
        // The lap layer starts switched off, with the radar picture only as a placeholder. It
        // appears once drawLap has been called.
        var lap = Gauge("radar", MapSize, MapSize).Off().Into(out Sprite picture);
        // The radius is 400 * 0.43 = 172 of the 200 units from centre to edge, which leaves a
        // margin of 28. Both markers are templates.
        var map = new Map
        {
            radius = MapSize * 0.43f,
            carMarker = new(() => Gauge("map_dot", 32, 32).Tinted(Palette.Red)),
            playerMarker = new(() =>
                Gauge("map_arrow", 54, 54).Tinted(Palette.Amber).Set<Sprite>(arrow => arrow.Depth = 1)
            ),
            drawLap = points =>
            {
                // The picture can only be painted here, because it depends on the points of the
                // lap. The sprite is enabled last, when atlas and name are both set.
                picture.Atlas = new Atlas("Minimap", _ => MapArt.LapPicture(points, MapSize));
                picture.SpriteName = "lap";
                picture.Enabled = true;
            },
        };
        var node = Group(Gauge("radar", MapSize, MapSize), lap)
            .With(map)
            .Named("Minimap")
            .Offset(MapSize / 2, MapSize / 2);
        parts.Untaught.Add(node);
        return node;
    }

    // The pictures of the cells are blank for 107 of their 600 units: the health's on the right, the shield's on the left.
    static Node LifeBars(HudParts parts)
    {
        // The odd offsets of the cells make up for their blank ends. Health at 93 spans -207 to
        // 393, and without the blank 107 on the right it ends at 286. Shield at -2 spans -302 to
        // 298, and without the blank on the left it begins at -195. So both show 493 units,
        // shifted by 12 against each other.
        var node = Group(
                Strip(650, 132),
                Cells("shield_cells", 28, Palette.Cyan, new EnergyBarUI()).Offset(-2, 34),
                Cells("health_cells", 52, HealthColor, new HealthBarUI()).Offset(93, -20),
                LifeIcon("part_shield", 44, Palette.Cyan, out parts.Hud.s_shield_effect_icon).Offset(-242, 34),
                LifeIcon("part_health", 60, HealthColor, out parts.Hud.s_health_effect_icon).Offset(-256, -22)
            )
            .Named("Life")
            .Offset(MapSize + 300, 66);
        parts.Untaught.Add(node);
        return node;
    }

    /// <summary>
    /// Three copies of one picture lie on each other: the faint track, a red one that starts empty,
    /// and the coloured one that carries the bar. The red one goes to the bar as its
    /// progressEffect. Pass a new bar for each call, since it is attached to one node and holds one
    /// red sprite.
    /// </summary>
    static Node Cells(string sprite, int height, Color color, PlayerBar<CarInfo> bar) =>
        Group(
            Gauge(sprite, 600, height).Tinted(Palette.Steel).Faded(0.4f),
            Gauge(sprite, 600, height)
                .Tinted(Palette.Red)
                .Filled(SpriteMode.FillHorizontal, 0)
                .Into(out bar.progressEffect),
            Gauge(sprite, 600, height).Tinted(color).Filled(SpriteMode.FillHorizontal).With(bar)
        );

    /// <summary>
    /// The red copy has the same size and place as the icon, so a burst seems to come out of the
    /// icon itself. Only this copy is handed out; the coloured icon stays as it is.
    /// </summary>
    static Node LifeIcon(string icon, int size, Color color, out Sprite effect) =>
        Group(
            Icon(icon, size).Tinted(color),
            Icon(icon, size).Tinted(Palette.Red).Bursting(2, 0.45f).Into(out effect)
        );

    static Node Speedometer(HudParts parts)
    {
        // Half of the needle's sweep, turned back; a sweep of 240, say, would give -120. All the
        // nitro rings and speed arcs take this same turn, or a filled part would no longer lie on
        // its faint track.
        const float GapToBottom = -SpeedNeedle.Sweep / 2;
        var hud = parts.Hud;
        // The needle and the digits share this one object, so it has to be made before both.
        var speed = new GUISpeed();
        var needle = new SpeedNeedle { speed = speed };
        var nitro = Group(
                Gauge("nitro_ring", DialSize, DialSize).Tinted(Palette.Steel).Faded(0.4f).Turned(GapToBottom),
                Gauge("nitro_ring", DialSize, DialSize)
                    .Tinted(NitroColor)
                    .Filled(SpriteMode.FillRadial)
                    .Turned(GapToBottom)
                    .With(new NitroBarUI()),
                Gauge("nitro_ring", DialSize, DialSize)
                    .Turned(GapToBottom)
                    .Bursting(1.14f, 0.35f)
                    .Into(out hud.s_nitro_effect_icon),
                Group(Glow(NitroColor, 150).Blinking()).Offset(0, -128).Into(out hud.nitroFull),
                Icon("bolt", 60).Tinted(NitroColor).Offset(0, -126),
                KeyCap(GameKeys.Nitro, 50).Offset(0, -188)
            )
            .Named("Nitro");

        // The tutorial gets the nitro group alone, while the HUD gets the speedometer beside it as
        // _speedometer. Keep the two as siblings, so that one can be hidden without the other.
        parts.Tutorial.nitroObjects = [nitro];
        return Group(
                Group(
                        Gauge("dial", DialSize, DialSize),
                        Gauge("speed_arc", DialSize, DialSize)
                            .Tinted(Palette.Muted)
                            .Faded(0.22f)
                            .Turned(GapToBottom),
                        Gauge("speed_arc", DialSize, DialSize)
                            .Filled(SpriteMode.FillRadial, 0)
                            .Turned(GapToBottom)
                            .Into(out needle.arc),
                        Gauge("needle", DialSize, DialSize).With(needle),
                        Digits("0", 116).Limited(240).With(speed).Offset(-4, 18),
                        Digits("", 34, Palette.Cyan).Offset(-8, -60).Into(out speed.units)
                    )
                    .Named("Speedometer")
                    .Into(out hud._speedometer),
                nitro
            )
            .Offset(-DialSize / 2, DialSize / 2);
    }

    static Node WeaponSlots(HudParts parts)
    {
        var hud = parts.Hud;
        // Hidden sprites, one for each entry of wType and in its order, handed to the HUD as an
        // array.
        var models = Group(WeaponIcons(out hud._iconsWeaponsSwipe, 1)).Named("Icon sizes").Hidden();
        // The slots stand 290 units apart but their strips are 304 wide, so they overlap by 14.
        var slots = Group(
                WeaponSlot(hud.front = new(), GameKeys.FireForward, "arrow_up", 1).Offset(-DialSize - 420, 66),
                WeaponSlot(hud.back = new(), GameKeys.FireBackward, "arrow_down", 2)
                    .Offset(-DialSize - 130, 66),
                models
            )
            .Named("Weapons");
        // Sight puts this node into the tutorial's weaponObjects, so it must be set before Sight
        // runs.
        parts.TimeTrial.weaponSlots = slots;

        return slots;
    }

    /// <summary>
    /// Sizes are cut to whole units: a scale of 0.5 gives 57 by 46, not 57.5 by 46.
    /// </summary>
    static Node[] WeaponIcons(out Sprite[] icons, float scale)
    {
        // Collected into an array at once, so that the sprites taken below belong to the nodes
        // that are returned. A lazy query would build a second set when read again.
        Node[] nodes =
        [
            .. WeaponInitializer.wType.Select(weapon =>
                Gauge(PictureNames.GetWeaponSpriteName(weapon), (int)(115 * scale), (int)(92 * scale))
            ),
        ];
        icons = Array.ConvertAll(nodes, node => node.Require<Sprite>());
        return nodes;
    }

    /// <summary>
    /// Fills the view's fields while it builds the slot, then attaches the view to it. The trigger
    /// becomes the _id of GUIFire: 1 for the front slot, 2 for the back one.
    /// </summary>
    static Node WeaponSlot(WeaponSlotView slot, GameKeys action, string arrow, int trigger)
    {
        static Node Picture() => Gauge("mines", 115, 92).Off();
        // The order counts: shadow, then red, then the coloured picture, whose vertical fill
        // leaves the red one visible where it does not reach. The red and the plain ammo digits
        // share one place, so only one of them should be shown at a time.
        return Group(
                Strip(304, 132),
                Icon(arrow, 72).Tinted(Palette.Steel).Into(out slot.emptyMark),
                Group(
                        Picture().Tinted(Palette.Ink).Offset(3, -4).Into(out slot.s_icon_ammo_shadow),
                        Picture().Tinted(Palette.Red).Into(out slot.s_icon_ammo_red),
                        Picture()
                            .Filled(SpriteMode.FillVertical)
                            .With(slot.reloader = new())
                            .Into(out slot.s_icon_ammo),
                        Gauge("mines", 115, 92).Bursting(1.8f, 0.3f).Hidden().Into(out slot.s_selected_weapon)
                    )
                    .Offset(-58, 2),
                Digits("0", 68, Palette.Red).Limited(110).Offset(62, 4).Hidden().Into(out slot.l_ammo_red),
                Digits("0", 68).Limited(110).Offset(62, 4).Hidden().Into(out slot.l_ammo),
                Shape("solid", 268, 6)
                    .Tinted(Palette.Amber)
                    .Filled(SpriteMode.FillHorizontal)
                    .Offset(-14, -61)
                    .With(slot.barReloader = new()),
                Row(KeyCap(action, 54), Icon(arrow, 40).Tinted(Palette.Cyan)).Gap(6).Offset(12, 96)
            )
            .Blocking()
            .With(slot, new GUIFire { _id = trigger })
            .Named(action.ToString());
    }

    static Node Signature(guicontrollers hud)
    {
        const int Size = 150;
        var mark = hud.signatureMark = new SignatureMark();
        // A grey star lies under the ready look, which covers it with a violet glow and a bright
        // star when shown. The mark's lower edge is at 504 - 75 = 429, just inside the top of the
        // dial at 440.
        return Group(
                Shape("disc", Size, Size).Tinted(Palette.Ink).Faded(0.85f),
                Shape("ring", Size, Size).Tinted(Palette.Steel).Faded(0.5f),
                Shape("ring", Size, Size)
                    .Tinted(Palette.Violet)
                    .Filled(SpriteMode.FillRadial, 0)
                    .Into(out mark.ring),
                Icon("star", 76).Tinted(Palette.Steel),
                Group(Glow(Palette.Violet, Size * 3 / 2).Blinking(), Icon("star", 76))
                    .Hidden()
                    .Into(out mark.readyLook),
                SignatureKeyCap(54).Offset(-Size / 2 - 22, 34),
                Group(Strip(500, 64), Word("bindings_signature", 38).Limited(430))
                    .Offset(-Size / 2 - 310, 34)
                    .Hidden()
                    .Into(out mark.lesson)
            )
            .With(mark)
            .Named("Signature weapon")
            .Offset(-Size / 2, DialSize + 64)
            .Hidden();
    }

    /// <summary>
    /// Used by the HUD and by the controls panel, so both name the same key.
    /// </summary>
    static Node SignatureKeyCap(int height) => KeyCap(SignatureMount.FireKey, height);

    /// <summary>
    /// Two owners: the HUD gets the hidden word, the tutorial the group around it. The word is seen
    /// only while both are shown.
    /// </summary>
    static Node Brake(HudParts parts) =>
        Group(Word("hud_brake", 40, Palette.Red).Offset(0, 30).Hidden().Into(out parts.Hud.s_BrakeIcon))
            .Into(out parts.Tutorial.brakeGO);

    static Node RespawnButton(guicontrollers hud) =>
        PrimaryButton("hud_respawn", icon: "respawn")
            .Wide(560)
            .With(new GUIRespawn())
            .Offset(0, 300)
            .Hidden()
            .Into(out hud._guiRespawn);
}
