using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Where fuel and cup tickets are waited for, earned or bought.</summary>
static class TankScreens
{
    public static void Add(MenuScene menu)
    {
        AddFuel(menu, menu.The<PanelFuel>());
        AddTickets(menu, menu.The<PanelCupTickets>());
        AddTicketsOffer(menu, menu.The<TicketsOffer>());
        AddFirstRefill(menu, menu.The<FirstFreeRefill>());
    }

    static void AddFuel(MenuScene menu, PanelFuel panel)
    {
        var timer = new UpdateRechargeTimer();
        Node plate = Tank(
            "shop_fuel_text",
            new TankGauge(() => (Fuel2.Amount, Fuel2.MaxAmount)).Build(Palette.Amber),
            out timer.l_time,
            out panel.l_wait,
            Video().With(new WatchVideoForFuel()).Named("FreeFuel").Into(out panel.b_watch),
            ShopButtons.Buy("refill", panel).Into(out panel.refillButton).Into("Value", out panel.priceLabel),
            PrimaryButton("shop_free_refill", panel.FreeRefillClicked, "gift").Wide(640).Into(out panel.freeRefill),
            SecondaryButton("shop_tank_full", icon: "check").Wide(640).Disabled().Into(out panel.tankFullLabel));
        menu.AddScreen(MenuPage.Fuel, Screen("fuel", "fuel", Palette.Amber, plate), panel, timer, new TopBarAdd { deactivate = [TopBar.ButtonTypes.Fuel] });
    }

    static void AddTickets(MenuScene menu, PanelCupTickets panel)
    {
        Node plate = Tank(
            "shop_tickets_text",
            new TankGauge(() => (CupTickets.Amount, CupTickets.MaxAmount)).Build(Palette.Cyan),
            out panel.l_timer,
            out panel.l_wait,
            Video().With(new WatchVideoForTicket()).Into(out panel.b_watch),
            ShopButtons.Buy("get", panel).Into(out panel.refillButton).Into(out panel.refillLabel).Into("Value", out panel.priceLabel));
        menu.AddScreen(MenuPage.CupTickets, Screen("shop_cup_tickets", "ticket", Palette.Cyan, plate), panel, new TopBarAdd { toggleCupTickets = true });
    }

    static void AddTicketsOffer(MenuScene menu, TicketsOffer panel) =>
        menu.Controller.cupTicketsOfferPopUp = menu.AddPopup(
            Popup(
                    "shop_no_tickets",
                    ShopArt.Radiant(600, 260, Palette.Cyan, Icon("ticket", 250)),
                    Paragraph("shop_no_tickets_text"),
                    Inset(Icon("clock", 56).Tinted(Palette.Cyan), Value().Into(out panel.l_time)),
                    ButtonRow(SecondaryButton("not_now"), PrimaryButton("shop_get_tickets").Opens(menu[MenuPage.CupTickets], primary: false)))
                .ClosedByButtons(),
            panel);

    static void AddFirstRefill(MenuScene menu, FirstFreeRefill button) =>
        button.panelToClose = menu.AddPopup(
            Popup(
                "shop_first_refill",
                ShopArt.Radiant(600, 260, Palette.Amber, Icon("fuel", 250)),
                Paragraph("shop_first_refill_text"),
                ShopArt.Sum("fuel").Into(out button.l_capacity),
                ButtonRow(PrimaryButton("shop_free_refill").Wide(640).With(FIRSTREFILL, button))));

    static Node Video() => SecondaryButton("watch ad", icon: "video").Wide(640);

    static Node Screen(string titleKey, string icon, Color color, Node plate) =>
        ScreenFrame("Tank", titleKey, ShopArt.Radiant(900, 900, color, Icon(icon, 640)).At(Pivot.Left, 40), plate.At(Pivot.Right, -40)).OnBackdrop();

    static Node Tank(string textKey, Node gauge, out Label timer, out Label wait, params Node[] buttons) =>
        Plate(
                Paragraph(textKey, 1320),
                gauge,
                Row(
                        Inset(Icon("clock", 56).Tinted(Palette.Cyan), Caption("shop_next_in"), Value("0:00").Tinted(Palette.Cyan).Into(out timer)),
                        Spacer(),
                        Value().Tinted(Palette.Amber).Into(out wait))
                    .Wide(1228),
                Divider(),
                ButtonRow(buttons))
            .Gap(48)
            .Padded(72)
            .Wide(1480);
}
