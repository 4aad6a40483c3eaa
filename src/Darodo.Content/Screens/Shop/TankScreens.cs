/*
 * Builds the fuel and cup ticket pages, the popups for an empty tank and the first free refill.
 * Both pages get their layout from Tank, which combines a gauge, a countdown and a row of buttons,
 * and returns the labels through out parameters to the panel or timer that updates them. The two
 * empty-tank popups come from Empty and lead to the matching page. Their nodes are stored on the
 * menu's controller.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Where fuel and cup tickets are waited for, earned or bought.</summary>
static class TankScreens
{
    public static void Add(MenuScene menu)
    {
        AddFuel(menu, menu.The<PanelFuel>());
        AddTickets(menu, menu.The<PanelCupTickets>());
        var noFuel = menu.The<FuelOffer>();
        var noTickets = menu.The<TicketsOffer>();
        var toFuel = PrimaryButton("shop_get_fuel").Opens(menu[MenuPage.Fuel], primary: false);
        var toTickets = PrimaryButton("shop_get_tickets").Opens(menu[MenuPage.CupTickets], primary: false);
        // Arguments are evaluated from left to right, so Empty has already filled l_time when
        // AddPopup receives noFuel. The ticket popup below relies on the same order.
        menu.Controller.fuelOfferPopUp = menu.AddPopup(
            Empty("shop_no_fuel", "fuel", Palette.Amber, out noFuel.l_time, toFuel),
            noFuel
        );
        menu.Controller.cupTicketsOfferPopUp = menu.AddPopup(
            Empty("shop_no_tickets", "ticket", Palette.Violet, out noTickets.l_time, toTickets),
            noTickets
        );
        AddFirstRefill(menu, menu.The<FirstFreeRefill>());
    }

    static void AddFuel(MenuScene menu, PanelFuel panel)
    {
        // Fuel has a separate component for its countdown label, which must be passed to AddScreen
        // along with the panel. The ticket panel holds that label itself.
        var timer = new UpdateRechargeTimer();
        var free = new FreeFuelOptions();
        // The gauge gets a lambda, so it reads the current amounts whenever it polls. The buttons
        // and the full-tank label are all built active, and the panel has references for choosing
        // between them. The label has the size of a button, 640 by ButtonHeight, so it can stand
        // in for one without shifting the row.
        var plate = Tank(
            "shop_fuel_text",
            new(() => (Fuel2.Amount, Fuel2.MaxAmount)),
            Palette.Amber,
            out timer.l_time,
            out panel.l_wait,
            Video()
                .With(FuelCells.Build(Palette.Amber, 3, 70, 44).Into(out free.watchAdsAmount))
                .With(free, new WatchVideoForFuel())
                .Named("FreeFuel")
                .Into(out panel.b_watch),
            ShopButtons
                .Buy("shop_get_fuel", panel)
                .Into(out panel.refillButton)
                .Into("Value", out panel.priceLabel),
            PrimaryButton("shop_free_refill", panel.FreeRefillClicked, "gift")
                .Wide(640)
                .Into(out panel.freeRefill),
            Inset(Icon("check", 62).Tinted(Palette.Green), Heading("shop_tank_full"))
                .Size(640, ButtonHeight)
                .Into(out panel.tankFullLabel)
        );
        menu.AddScreen(
            MenuPage.Fuel,
            Screen("fuel", "fuel", Palette.Amber, plate)
                .With(SecondaryButton("back").With(new BackFromFuel()).At(Pivot.BottomLeft, Margin, Margin)),
            panel,
            timer,
            new TopBarAdd { deactivate = [TopBar.ButtonTypes.Fuel] }
        );
    }

    static void AddTickets(MenuScene menu, PanelCupTickets panel)
    {
        // Two labels are taken from the one buy button: priceLabel by the child name "Value", and
        // refillLabel from the button without a path.
        var plate = Tank(
            "shop_tickets_text",
            new(() => (CupTickets.Amount, CupTickets.MaxAmount)),
            Palette.Violet,
            out panel.l_timer,
            out panel.l_wait,
            Video().With(new WatchVideoForTicket()).Into(out panel.b_watch),
            ShopButtons
                .Buy("get", panel)
                .Into(out panel.refillButton)
                .Into(out panel.refillLabel)
                .Into("Value", out panel.priceLabel)
        );
        menu.AddScreen(
            MenuPage.CupTickets,
            Screen("shop_cup_tickets", "ticket", Palette.Violet, plate),
            panel,
            new TopBarAdd { toggleCupTickets = true }
        );
    }

    /// <summary>
    /// The body text's key is derived from the title's: "shop_no_fuel" needs a matching
    /// "shop_no_fuel_text". The caller supplies the second button because its target page differs;
    /// ClosedByButtons covers it too.
    /// </summary>
    static Node Empty(string key, string icon, Color color, out Label wait, Node way) =>
        Popup(
                key,
                ShopArt.Radiant(600, 260, color, Icon(icon, 250)),
                Paragraph(key + "_text"),
                Inset(Icon("clock", 56).Tinted(Palette.Cyan), Value().Into(out wait)),
                ButtonRow(SecondaryButton("not_now"), way)
            )
            .ClosedByButtons();

    static void AddFirstRefill(MenuScene menu, FirstFreeRefill button)
    {
        var respawns = new RefillClick();
        // The popup contains the button whose two components need a reference to the popup, so
        // panelToClose can be set only once AddPopup has returned the node. Both components get
        // the same node.
        respawns.panelToClose = button.panelToClose = menu.AddPopup(
            Popup(
                "shop_no_fuel",
                ShopArt.Radiant(600, 260, Palette.Amber, Icon("fuel", 250)),
                Paragraph("shop_first_refill_text"),
                ShopArt.Sum("fuel").Into(out button.l_capacity),
                ButtonRow(PrimaryButton("shop_free_refill").Wide(640).With(button, respawns))
            )
        );
    }

    /// <summary>
    /// Has no action yet; callers attach the component that handles the video for fuel or for
    /// tickets.
    /// </summary>
    static Node Video() => SecondaryButton("watch ad", icon: "video").Wide(640);

    static Node Screen(string titleKey, string icon, Color color, Node plate) =>
        ScreenFrame(
                "Tank",
                titleKey,
                ShopArt.Radiant(900, 900, color, Icon(icon, 640)).At(Pivot.Left, 40),
                plate.At(Pivot.Right, -40)
            )
            .OnBackdrop();

    /// <summary>
    /// The row of 1228 matches the gauge's outer width, 1180 + 48, so change them together. Padding
    /// of 72 on both sides leaves 1480 - 144 = 1336, enough for the text at 1320. The gauge passed
    /// in must be a new one, because building it fills its own cells and countdown.
    /// </summary>
    static Node Tank(
        string textKey,
        TankGauge gauge,
        Color color,
        out Label timer,
        out Label wait,
        params Node[] buttons
    ) =>
        Plate(
                Paragraph(textKey, 1320),
                gauge.Build(color),
                Row(gauge.Next(out timer), Spacer(), Value().Tinted(Palette.Amber).Into(out wait)).Wide(1228),
                Divider(),
                ButtonRow(buttons)
            )
            .Gap(48)
            .Padded(72)
            .Wide(1480);
}
