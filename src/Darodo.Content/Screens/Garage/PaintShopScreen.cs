/*
 * Builds the customisation page around one CustomizePanel, which supplies the click handlers and
 * receives the nodes it works with. Add first fills in the panel's factories, materials and
 * sounds, then lays out the tabs, the item strip and the price plate, which write their parts into
 * the panel as they are built. Swatch and Rim make one card per call; both use Sample for the card
 * and Model for the 3D piece on it.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The customisation screen: what to change on the right, the paints or rims in a strip below.</summary>
static class PaintShopScreen
{
    const int SideWidth = 560;
    const int StripHeight = 300;

    // The car's shader darkens and soils what is near the ground, so the ball is modelled well above it.
    const float BallHeight = 1.2f;

    /// <summary>
    /// Built on first use and then shared by the swatches. Mapping all vertices to one texture
    /// point gives the ball a single sample of the texture instead of a picture wrapped round it.
    /// The height added here has to be taken off again in Swatch.
    /// </summary>
    static Mesh Ball =>
        field ??= Shapes.Sphere(0.5f, 32).Moved(0, BallHeight, 0).Mapped(_ => Vector2.Zero).ToMesh("Swatch");

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<CustomizePanel>();
        // The method is passed, not its result, so that each card made from it gets a button
        // component of its own.
        panel.colorbuttonPrefab = new(Swatch);
        panel.wheelModelButtonPrefab = new(Rim);
        panel.mat_basic = CarMaterials.Body();
        panel.mat_window = CarMaterials.Glass();
        panel.mat_wheel = CarMaterials.Body();
        panel.clipBought = UiSounds.Clip("paint");
        panel.rimChange = [UiSounds.Clip("rims"), UiSounds.Clip("toggle"), UiSounds.Clip("tick")];

        menu.AddScreen(
            MenuPage.Customize,
            FullScreen(
                "Paint shop",
                HomeScreen.Shades(),
                Row(
                        Shape("slant", 34, 68).Tinted(Palette.Amber),
                        Title("BODY PAINT").Into(out panel.l_panelTitle)
                    )
                    .Gap(20)
                    .At(Pivot.TopLeft, Margin, -TopBarHeight - 44),
                Side(panel).At(Pivot.TopRight, -Margin, -TopBarHeight - 28),
                Strip(panel).At(Pivot.BottomLeft, Margin, 40),
                Deal(panel).At(Pivot.BottomRight, -Margin, 40)
            ),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage] }
        );
    }

    /// <summary>
    /// Part and FinishButton store their node in the panel's tables under the enum value and return
    /// the same node for the layout. The finish buttons sit in a column of their own, handed over
    /// as t_EffectButtons, so that the panel can treat them as one block.
    /// </summary>
    static Node Side(CustomizePanel panel)
    {
        return Plate(
                Part(CustomParts.Case, "paint_tab_body", "paint", panel.BodyPaintClicked),
                Part(CustomParts.Window, "paint_tab_glass", "car", panel.WindowPaintClicked),
                Part(CustomParts.Wheel, "paint_tab_rim_paint", "paint", panel.RimsPaintClicked),
                Part(CustomParts.WheelModel, "paint_tab_rims", "wheel", panel.RimModelClicked),
                Column(
                        SectionHeading("paint_finish"),
                        FinishButton(ColorPreset.Matte, "paint_finish_matte", panel.MatteButtonClicked),
                        FinishButton(ColorPreset.Glossy, "paint_finish_glossy", panel.GlossButtonClicked),
                        FinishButton(
                            ColorPreset.Metallic,
                            "paint_finish_metallic",
                            panel.MetallicButtonClicked
                        ),
                        FinishButton(
                            ColorPreset.Chameleon,
                            "paint_finish_chameleon",
                            panel.ChameleonButtonClicked
                        )
                    )
                    .Gap(12)
                    .Into(out panel.t_EffectButtons)
            )
            .Gap(14)
            .Wide(SideWidth)
            .Blocking();

        Node Part(CustomParts part, string key, string icon, Action open) =>
            panel.tabs[part] = Option(
                key,
                104,
                open,
                Icon(icon, 60).Tinted(Palette.Cyan),
                Heading(key).FontSize(42)
            );

        Node FinishButton(ColorPreset finish, string key, Action choose) =>
            panel.finishButtons[finish] = Option(key, 80, choose, Caption(key));
    }

    /// <summary>
    /// Rows are 88 narrower than the plate, 472 of 560. The selection frame goes in hidden and no
    /// variable receives it, so its name is the handle by which it can be found.
    /// </summary>
    static Node Option(string key, int height, Action action, params IEnumerable<Node> content) =>
        ListRow(SideWidth - 88, action, content)
            .Tall(height)
            .Named(key)
            .With(SelectionFrame().Named("s_selection").Hidden());

    static Node Strip(CustomizePanel panel)
    {
        // The strip takes what the side column leaves of the content width, less one spacing for
        // the gap to the price plate.
        const int Width = ContentWidth - SideWidth - Spacing;
        var strip = Scroller(
                Axis.Horizontal,
                Width - 24,
                StripHeight - 16,
                new Node("Grid").Into(out panel.itemsContainer),
                withBar: false
            )
            .Into(out panel.itemsScrollView);
        // The field is set while the scroller is being built, so these two lines have to come
        // after it.
        panel.itemsScrollView.Margin = Spacing;
        panel.itemsScrollView.Node.Add(new MoveToVisible { margin = 300 });
        return Shape("plate", Width, StripHeight).With(strip);
    }

    /// <summary>
    /// The price and the owned mark lie in the same box, so showing one calls for hiding the other.
    /// The plate starts out as for something on sale: price and buy button visible, owned mark and
    /// mount button hidden.
    /// </summary>
    static Node Deal(CustomizePanel panel) =>
        Plate(
                Box(
                    SideWidth - 88,
                    90,
                    Prices(50).Into(out panel.priceHolder),
                    Row(Icon("check", 48).Tinted(Palette.Green), Caption("paint_owned"))
                        .Gap(12)
                        .Hidden()
                        .Into(out panel.t_owned)
                ),
                PrimaryButton("APPLY")
                    .Wide(SideWidth - 88)
                    .Into(out panel.l_buyLabel)
                    .Buys(panel)
                    .Named("Buy look")
                    .Into(out panel.t_buyButton),
                PrimaryButton("paint_mount", panel.MountOwnedRim)
                    .Wide(SideWidth - 88)
                    .Hidden()
                    .Into(out panel.t_mountButton)
            )
            .Gap(10)
            .Size(SideWidth, StripHeight)
            .Blocking();

    static Node Swatch()
    {
        // Made before the card, because Sample needs its click handler and fills two of its
        // fields. It joins the card's node last, when the mesh is in place too.
        var button = new MaterialButton();
        var card = Sample(
            "Paint",
            220,
            "APPLIED",
            button.Clicked,
            out button.s_selection,
            out button.l_applied
        );
        // The ball's centre is 1.2 up within its mesh, so the mesh node goes down by 1.2. The
        // scale of 160 makes both shifts 192 units and they cancel out: the ball sits centred on
        // the card, while its vertices keep the height that the shader looks at.
        button.meshRenderer = Model(card, Ball, CarMaterials.Body(), 160, default, -BallHeight);
        return card.With(button);
    }

    static Node Rim()
    {
        var button = new WheelModelButton();
        var card = Sample("Rim", 260, "MOUNTED", button.Clicked, out button.s_selection, out button.l_applied);
        card.With(
            Icon("check", 40).Tinted(Palette.Green).At(Pivot.TopRight, -14, -14).Into(out button.s_owned)
        );
        // The wheel starts with no mesh, so nothing shows until one is set on the DrawnMesh kept
        // in the button. There is no lift to undo here, hence the 0.
        button.meshFilter = Model(
            card,
            null,
            CarMaterials.Wheel().Set("_SkinColor", Color.Hex(0xd4dae2)),
            250,
            new(0, 72, 0),
            0
        );
        return card.With(button);
    }

    /// <summary>
    /// The glow is more than decoration: Model looks it up by name to sort the mesh against it, so
    /// the card must have it before Model runs. The fitted caption starts visible, unlike the
    /// selection frame.
    /// </summary>
    static Node Sample(
        string name,
        int width,
        string fittedKey,
        Action choose,
        out Sprite selection,
        out Node fitted
    ) =>
        Shape("card", width, 240)
            .With(
                Glow(Palette.Steel, 230).Offset(0, 14),
                Caption(fittedKey)
                    .FontSize(30)
                    .Tinted(Palette.Amber)
                    .Limited(width - 30)
                    .At(Pivot.Bottom, 0, 10)
                    .Into(out fitted),
                SelectionFrame().Hidden().Into(out selection)
            )
            .Clickable(choose)
            .Named(name);

    static DrawnMesh Model(Node card, Mesh? mesh, Material material, float scale, Vector3 turn, float lift)
    {
        // Scale and turn go on the holder and the lift on its child, so the lift is in mesh units
        // and is scaled and turned together with the mesh.
        var holder = card.AddChild("Model", new(0, 16, -100)).With(new ClippedModel { Radius = 88 });
        holder.LocalScale = new(scale);
        holder.LocalEuler = turn;
        var model = holder
            .AddChild("Mesh", Direction.Up * lift)
            .With(new UISortBehavior { widgetSortBy = card.Child("glow")!.Require<Widget>() });
        // Called once the child is in place, so that the layer reaches it as well.
        holder.SetLayerInTree(Layers.Interface);
        return model.Add(new DrawnMesh(mesh, material));
    }
}
