/*
 * Builds three separate pieces of the races map: the dialog that picks a difficulty for cash
 * races, the strip that tells what an event requires or pays, and the round stop that marks an
 * event. Each fills the fields of its component while the nodes are made and attaches the
 * component to the root. Hidden parts and disabled tweens are left for the component to show or
 * start.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Small pieces of the races map and its event panel.</summary>
public static class MapPieces
{
    /// <summary>
    /// NeededCar moves its origin left by half of this, 750, to the strip's left edge. From there
    /// its two pictures, each 274 wide, span 53 to 327 and 333 to 607.
    /// </summary>
    public const int StripWidth = 1500;
    public const int StripHeight = 160;

    // By who is in the field. How hard that is depends on the player's car, and the event card tells.
    static readonly (string Key, Color Color)[] Difficulties =
    [
        ("cash_field_0", Palette.Green),
        ("cash_field_1", Palette.Amber),
        ("cash_field_2", Palette.Red),
    ];

    /// <summary>Opened and closed by the <see cref="PopupAction"/> on it.</summary>
    public static Node CashDifficulty(MenuScene menu)
    {
        var popup = menu.The<CashDIfficultySelectionPopup>();
        var action = new PopupAction();
        // Both arrays must have their full length before the row is built, because Choice writes
        // its button and its price into them by index.
        popup.b_buts = new Node[Difficulties.Length];
        popup.prices = new Label[Difficulties.Length];
        // Put off through Later because the map panel is taken from the controller, which need not
        // have it yet while the dialog is built.
        menu.Later(() => popup.racesMap = menu.Controller.panelMap_new);
        // Both buttons close the dialog, but only the second also calls AcceptClicked, so
        // cancelling leaves the choice unused. The end of the alpha tween is reported to the
        // action, which thereby learns when the fade is over.
        return Popup(
                "cash_choice_title",
                1700,
                Paragraph("cash_choice_text"),
                Row(Enumerable.Range(0, Difficulties.Length).Select(difficulty => Choice(popup, difficulty)))
                    .Gap(48),
                ButtonRow(
                    SecondaryButton("cancel", action.Close),
                    PrimaryButton("continue", action.Close).OnClick(popup.AcceptClicked)
                )
            )
            .With(new AlphaTween { Duration = 0.15f, Finished = { action.TweenEnded } }, action, popup);
    }

    public static Node StatusStrip(EventInfoStatusView view)
    {
        view.c_active_rep = Palette.Amber;
        view.c_inactive_rep = Palette.Ink;
        // Made into an array because the icons are used twice, for the view and for the row. A
        // lazy sequence would create a second set, and the view would then colour icons that are
        // not on the screen.
        Node[] replays = [.. Enumerable.Range(0, 5).Select(_ => Icon("refresh", 60))];
        view.replays = [.. replays.Select(mark => mark.Require<Sprite>())];
        // The strips lie on top of each other in one box and all start hidden, so the view should
        // show one at a time. The replay strip has two bands of its own, cyan and red, for replays
        // left and none left.
        return Box(
                StripWidth,
                StripHeight,
                Strip(Band(Palette.Red), Row(Icon("power"), Words().Into(out view.l_carpower_needed)))
                    .Into(out view.t_carpower_required),
                Strip(Band(Palette.Red), NeededCar(view)).Into(out view.t_car_required),
                Strip(Band(Palette.Red), Row(Icon("weapon"), Words("weapon_required")))
                    .Into(out view.t_weapon_required),
                Strip(Band(Palette.Cyan), Row(Icon("xp"), Words().Into(out view.l_reward)))
                    .Into(out view.t_race_prize_info),
                Strip(
                        Band(Palette.Cyan).Into(out view.s_repInfoBg_reps),
                        Band(Palette.Red).Into(out view.s_repInfoBg_noReps),
                        Row(Words().Into(out view.l_replays), Row(replays).Gap(8))
                    )
                    .Into(out view.t_replay_info)
            )
            .Named("Status")
            .With(view);

        // Has the same size as the outer box, so each strip fills it completely.
        static Node Strip(params Node[] content) => Box(StripWidth, StripHeight, content).Hidden();
        static Node Band(Color color) => Shape("fade_sides", StripWidth, StripHeight).Tinted(color).Faded(0.3f);
    }

    /// <summary>An <see cref="EventCircle"/>.</summary>
    public static Node EventStop()
    {
        // The check mark is revealed by its fill, from 0 to 1 in 0.4 seconds, and not by fading.
        // This works only with the horizontal fill mode that is set on the icon below.
        var stop = new EventCircle
        {
            tsf_check = new()
            {
                from = 0,
                to = 1,
                Duration = 0.4f,
                Enabled = false,
            },
        };
        // The line is pivoted at its left end, so it starts at the centre of the stop and grows to
        // the right when the view widens it. The smaller dark disc on the cyan one leaves a ring
        // 10 wide. The last box is an empty, hidden holder.
        return Box(
                90,
                90,
                Shape("solid", 100, 10)
                    .Tinted(Palette.Cyan)
                    .Pivoted(Pivot.Left)
                    .Offset(0, 0)
                    .Set<Sprite>(line => line.Depth = -1)
                    .Into(out stop.s_line),
                Glow(Palette.Amber, 260).Blinking().Into(out stop.s_pulse).Hidden(),
                Shape("disc", 90, 90).Tinted(Palette.Cyan).Into(out stop.s_circle),
                Shape("disc", 70, 70).Tinted(Palette.Ink),
                Icon("check", 50)
                    .Tinted(Palette.Green)
                    .Filled(SpriteMode.FillHorizontal)
                    .With(stop.tsf_check)
                    .Into(out stop.s_check),
                Box(0, 0).Into(out stop.t_eventHolder).Hidden()
            )
            .Set<Widget>(box => box.Depth = 1) // so that each line lies behind every stop
            .Named("Event stop")
            .With(stop);
    }

    /// <summary>
    /// Without a key the label starts empty and is filled by the view. The limit of 1000 keeps long
    /// translations within the strip.
    /// </summary>
    static Node Words(string key = "") =>
        Text(key, TextStyle.Body with { Color = Palette.White }).Limited(1000);

    // The view places the text at a fixed distance from this box's origin.
    static Node NeededCar(EventInfoStatusView view) =>
        Box(
                0,
                0,
                Image(Art, "", 274, 154).Offset(190, 0).Into(out view.s_needed_car),
                Image(Art, "", 274, 154).Offset(470, 0).Into(out view.s_needed_car_pro),
                Words().Limited(820).Aligned(Pivot.Left).Into(out view.l_car_required)
            )
            .Offset(-StripWidth / 2, 0);

    // The chosen card is the disabled one, so its frame is the button's look for that state.
    static Node Choice(CashDIfficultySelectionPopup popup, int difficulty)
    {
        // The index serves for the key, the colour, the button and the price alike, so the order
        // of Difficulties must match the numbers that the popup uses.
        var (key, color) = Difficulties[difficulty];
        var button = new CashDifficultyButton { difficulty = difficulty, difficultyPopup = popup };
        // The number of skulls is the index plus one: the easiest choice, 0, shows one, and 2
        // shows three.
        var card = Card(
            460,
            440,
            color,
            Heading(key).Tinted(color),
            Row(Enumerable.Range(0, difficulty + 1).Select(_ => Icon("skull", 110))).Gap(8),
            Amount("cash").Into(out popup.prices[difficulty]),
            SelectionFrame().Into(out Sprite frame)
        );
        // The button is told to change the frame instead of the card. SetState comes after the new
        // targets and names, since it applies them: without it the frame would keep its first look
        // until the state next changed.
        return popup.b_buts[difficulty] = card.Gap(40)
            .OnClick(button.Clicked)
            .Set<Button>(look =>
            {
                look.TintTarget = frame;
                look.SpriteTarget = frame;
                look.DisabledColor = Palette.Amber;
                look.SpriteNames = ["", "frame_glow", "frame_glow", "frame_glow"];
                look.SetState(ButtonState.Normal, instant: true);
            })
            .Named(key)
            .With(button);
    }
}
