/*
 * Lays out the mechanic's page: a plate at the lower right with the mechanic and his message, a
 * diagnosing row, a wear bar and the diagnose and rebuild buttons. The PanelMechanic from the menu
 * is the hub: Add writes the nodes it drives into its fields, the buttons call its methods, and it
 * is registered with the finished page. Figure builds the mechanic and returns the entrance tweens
 * to its caller along with the node.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The mechanic's screen, where a worn car is rebuilt.</summary>
static class MechanicScreen
{
    const int Inside = UpgradePieces.PlateInside;

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<PanelMechanic>();
        panel.coditionColorGreen = Palette.Green;
        panel.coditionColorYellow = Palette.Amber;
        panel.coditionColorRed = Palette.Red;
        // Starts disabled, so the bar does not run by itself. When the tween ends it calls back
        // into the panel, so the subscription has to be on this same instance that goes onto the
        // bar.
        var wear = new TweenProgress { Duration = 0.8f, Enabled = false };
        wear.Finished.Add(panel.WearoutProgressAnimationComplete);
        menu.AddScreen(
            MenuPage.Mechanic,
            UpgradePieces
                .ShadedFrame(
                    "Workshop",
                    "mechanic_title",
                    Plate(
                            Figure(
                                    Paragraph("", Inside).Into(out panel.l_mechanic_message),
                                    out panel.mechanicTweens
                                )
                                .OnClick(panel.MechanicClicked)
                                .Into(out panel.t_mechanicView),
                            Divider(),
                            Row(Spinner(70), Caption("mechanic_diagnosing"))
                                .Tall(100)
                                .Into(out panel.t_diagnosing),
                            Column(
                                    Caption("mechanic_wear"),
                                    Bar(Palette.Green, Inside, 36).With(wear).Into(out panel.pbWearout)
                                )
                                .Gap(10)
                                .Tall(100)
                                .Into(out panel.t_condition),
                            SecondaryButton("mechanic_diagnose", panel.StartDiagnostic, "search").Wide(Inside),
                            ShopButtons
                                .Buy("mechanic_rebuild", panel, confirm: false)
                                .Wide(Inside)
                                .Into("Value", out panel.l_wearout_upg_price)
                        )
                        .Wide(UpgradePieces.PlateWidth)
                        .Opaque()
                        .At(Pivot.BottomRight)
                )
                .With(Dimmer(0.25f).OnLayer(PopupDepth).Hidden().Into(out panel.t_BlackWall)),
            panel,
            new TopBarAdd { returnsToOpener = true }
        );
    }

    /// <summary>The mechanic over what he says, with the tweens that bring both in.</summary>
    public static Node Figure(Node message, out Tween[] tweens)
    {
        // The figure fades and slides in from 160 to the right in 0.3 s. The message starts at
        // 0.25 s, just before that ends, and is done at 0.55 s. Its tween is added to the node the
        // caller passed in.
        var figure = Image(Portraits.Characters, Portraits.BossName(CarIDs.Necrolancer), 380, 380);
        tweens =
        [
            figure.Add(new AlphaTween { Duration = 0.3f }),
            figure.Add(
                new PositionTween
                {
                    From = new(160, 0, 0),
                    Duration = 0.3f,
                    Curve = Curve.EaseOut,
                }
            ),
            message.Add(new AlphaTween { Delay = 0.25f, Duration = 0.3f }),
        ];
        // The box keeps a fixed place of 380 in the column, and the position tween moves the
        // figure inside it.
        return Column(Box(Inside, 380, figure), message).Named("Mechanic figure");
    }
}
