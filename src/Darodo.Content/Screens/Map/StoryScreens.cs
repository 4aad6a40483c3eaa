/*
 * Builds the story layer of the menu: a cut-scene player that stays in the scene, and two chapter
 * screens handed over as factories. Add wires the parts into one CutscenesPanel, which gets its
 * widgets through Into and its tweens by assignment while the tree is built. Most tweens are
 * created disabled and most parts hidden, because the panel and the screens decide when each step
 * runs. The offsets from MenuLayers.Story order the layers: boss cards at +1, the white flash at
 * +10, the common blackout at +20.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The cut-scene player, and the screens that open and close a chapter.</summary>
static class StoryScreens
{
    /// <summary>
    /// The root's design size. Full sheets are made two units larger, to cover the edges.
    /// </summary>
    const int ScreenWidth = WidgetRoot.DesignWidth;
    const int ScreenHeight = WidgetRoot.DesignHeight;
    /// <summary>
    /// The same size as the pictures that StoryPictures stages.
    /// </summary>
    const int HologramWidth = 1536;
    const int HologramHeight = 864;

    static readonly Color Black = Color.Hex(0x000000);

    /// <summary>
    /// Fills the one CutscenesPanel of the menu and hangs it on the root. The panel is attached
    /// last, when its fields have been set.
    /// </summary>
    public static void Add(MenuScene menu)
    {
        var panel = menu.The<CutscenesPanel>();
        panel.characterAtlas = Portraits.Characters;
        panel.beatenAtlas = Portraits.Beaten;
        // These hold the methods and not finished nodes, so a chapter screen is built from its
        // factory when it is needed, with a new component and new tweens.
        panel.introOutroPrefab = new(ChapterIntro);
        panel.seasonOutroPrefab = new(ChapterOutro);
        // The blackout has a layer of its own, above the cut-scene, the pop-up and both chapter
        // screens, so it can cover a change from one to another.
        var story = FullScreen(
            "Story",
            Cutscene(panel).Into(out panel.cutscene).Hidden(),
            Group().Named("Story pop-up").With(new StorylinePopUpPanel()).Into(out panel.popUp).Hidden(),
            Wall(out panel.ta_common_blackout).OnLayer(MenuLayers.Story + 20).Hidden()
        );
        // The music is added to the story node, which therefore has to exist first.
        panel.startCutsceneMusic = SoundContent.AddCutsceneMusic(story);
        menu.Root.With(story.OnLayer(MenuLayers.Story).With(panel));
    }

    static Node Sheet(Color color) => Shape("solid", ScreenWidth + 2, ScreenHeight + 2).Tinted(color);

    /// <summary>
    /// A sheet that starts fully clear and turns black in 0.4 seconds once its tween is enabled.
    /// Only the alpha differs between the two ends, so the fade has no tint. The tween goes out to
    /// the caller, which needs it to start the fade.
    /// </summary>
    static Node Wall(out ColorTween cover) =>
        Sheet(Black with { A = 0 })
            .With(
                cover = new()
                {
                    From = Black with { A = 0 },
                    To = Black,
                    Duration = 0.4f,
                    Enabled = false,
                }
            );

    /// <summary>
    /// Children are listed from back to front: black sheet, hologram, letterboxes, text, click
    /// zone, controls, black wall. The click zone fills the screen, so the skip button must come
    /// after it to receive its own clicks. The zone's hit box starts disabled, so a click cannot
    /// advance the story until it is enabled. The skip button is 92 high and sits 19 below the top,
    /// which centres it in the letterbox of 130. The text box, 260 high and 20 above the bottom,
    /// stays within the lower letterbox of 300.
    /// </summary>
    static Node Cutscene(CutscenesPanel panel) =>
        FullScreen(
                "Cut-scene",
                Sheet(Black).With(new Curtain()).Blocking().Into(out panel.blackWallBehind),
                Hologram(panel).Into(out panel.hologram).Hidden(),
                Letterbox(130).At(Pivot.Top).Into(out panel.topBlack),
                Letterbox(300).At(Pivot.Bottom).Into(out panel.bottomBlack),
                Box(2200, 260, Paragraph("", 2200).FontSize(54).Tinted(Palette.White).Into(out panel.cutText))
                    .At(Pivot.Bottom, 0, 20)
                    .Into(out panel.cutTextBack),
                FullScreen("Next frame")
                    .OnClick(panel.ShowCutsceneOnClick)
                    .PressedBy(ButtonKeys.Accept)
                    .Into(out panel.csClickZone)
                    .Set<HitBox>(zone => zone.Enabled = false),
                Group(Icon("forward", 90).Tinted(Palette.Amber).Blinking())
                    .At(Pivot.BottomRight, -Margin, 105)
                    .With(panel.ta_textArrow = new() { Duration = 0.3f })
                    .Hidden(),
                SecondaryButton("map_skip", panel.SkipCustscene)
                    .Size(380, 92)
                    .At(Pivot.TopRight, -Margin, -19)
                    .With(panel.ta_skip = new() { Duration = 0.3f })
                    .Hidden(),
                Wall(out panel.tc_blackWall)
            )
            .With(new CutsceneSubPanel());

    static Node Letterbox(int height) => Shape("solid", ScreenWidth + 2, height).Tinted(Black).Hidden();

    /// <summary>
    /// Creates the tweens first, since the panel, the opening effect and the nodes share the same
    /// instances. A copy in one of these places would leave the panel driving a tween that moves
    /// nothing.
    /// </summary>
    static Node Hologram(CutscenesPanel panel)
    {
        // The frame opens by height alone, from 70 to 944, at a constant width of 1616. That is 40
        // more than the picture on each side.
        panel.hologramSpriteScale = new()
        {
            from = new(HologramWidth + 80, 70),
            to = new(HologramWidth + 80, HologramHeight + 80),
            Duration = 0.35f,
            Curve = Curve.EaseOut,
            Enabled = false,
        };
        // Only the start is fixed here. The end is not set, so it must be given before this tween
        // is run.
        panel.hologramScale = new()
        {
            From = Vector3.One,
            Duration = 0.6f,
            Curve = Curve.EaseInOut,
            Enabled = false,
        };
        // Neither end is set here, only the pace. It matches that of hologramScale, so the two can
        // run as one movement.
        panel.hologramPos = new()
        {
            Duration = 0.6f,
            Curve = Curve.EaseInOut,
            Enabled = false,
        };
        // A slow zoom of 6 percent over 12 seconds, which keeps a still picture from looking
        // frozen.
        panel.sceneSpriteScale = new()
        {
            From = Vector3.One,
            To = new(1.06f),
            Duration = 12,
            Enabled = false,
        };
        // Scan lines fill the frame while it unfolds, and give way to the picture.
        var opening = new HologramCutscenes
        {
            ts_border = panel.hologramSpriteScale,
            ts_lines = new()
            {
                from = new(HologramWidth, 0),
                to = new(HologramWidth, HologramHeight),
                Duration = 0.35f,
                Curve = Curve.EaseOut,
            },
            ta_effects = new()
            {
                From = 1,
                To = 0,
                Delay = 0.35f,
                Duration = 0.25f,
            },
        };
        // The scan lines unfold in 0.35 seconds, as long as the frame takes, then fade for another
        // 0.25, so the opening lasts 0.6 seconds. The picture box starts empty and hidden; the
        // panel gets it as sceneSprite.
        return Box(
                0,
                0,
                Shape("scan_lines", HologramWidth, HologramHeight)
                    .Tinted(Palette.Cyan)
                    .With(opening.ts_lines, opening.ta_effects),
                Shape("frame_glow", 100, 100).Tinted(Palette.Cyan).With(panel.hologramSpriteScale),
                Box(HologramWidth, HologramHeight)
                    .Into(out panel.sceneSprite)
                    .With(panel.sceneSpriteScale)
                    .FadesIn()
                    .Hidden()
            )
            .With(panel.hologramScale, panel.hologramPos, opening);
    }

    /// <summary>
    /// Shows the player's face beside a row of boss cards. The grid starts empty: the screen
    /// component has the card and cell factories from which the row is filled.
    /// </summary>
    static Node ChapterIntro()
    {
        // The distance from one boss card to the next, which leaves a gap of 50. The player's face
        // stands one pitch and 20 more to the left of the grid's origin.
        const int Pitch = RewardCard.Width + 50;
        var screen = new IntroOutroPrefab
        {
            cardPrefab = RewardCard.Template,
            cardCellPrefab = new(BossCell),
            charactersGrid = new() { CellWidth = Pitch },
            defeatBossSound = UiSounds.Clip("boss_defeated"),
            newBossSound = UiSounds.Clip("boss_new"),
        };
        // The button bar starts hidden and has its own alpha tween, so the screen can hold it back
        // until the bosses have been shown.
        return FullScreen(
                "Chapter intro",
                ChapterScenery().Blocking(),
                Shape("fade_sides", ScreenWidth * 2, 1040).Tinted(Palette.Ink).Faded(0.6f).Offset(0, -20),
                Rays(Palette.Amber, 2000).Faded(0.8f),
                ResultPieces
                    .Banner(
                        Palette.Amber,
                        Value("", TextStyle.Banner)
                            .FontSize(140)
                            .Tinted(Palette.White, Palette.Amber)
                            .Into(out screen.l_chapter)
                    )
                    .Offset(0, 630),
                Box(
                        0,
                        0,
                        Box(
                                0,
                                0,
                                Challenger().Offset(-Pitch - 20, 0),
                                new Node("Bosses").With(screen.charactersGrid)
                            )
                            .OnLayer(MenuLayers.Story + 1)
                    )
                    .Scaled(1.3f)
                    .Offset(0, -10),
                Group(
                        PrimaryButton("continue", screen.Continue, "forward")
                            .Wide(640)
                            .PressedBy(ButtonKeys.Accept)
                    )
                    .Offset(0, -650)
                    .With(screen.bottomBarAlpha = new() { Duration = 0.3f })
                    .Hidden()
            )
            .With(SoundContent.ChapterIntroMusic(), screen);
    }

    /// <summary>
    /// The event is looked up when the lambda runs, so the scenery follows the campaign position at
    /// that time.
    /// </summary>
    static Node ChapterScenery() =>
        MapArt.Scenery(() =>
            MapArt.CitySprite(SeasonController.Instance.GetEvent(CampaignPage.Position).trackID)
        );

    /// <summary>The player's face, at the head of the row of bosses.</summary>
    static Node Challenger() =>
        Group(
            Image(Portraits.Avatars, "", 340, 340)
                .Shows(() => PictureNames.AvatarOf(UserSettings.Instance.Avatar))
                .Offset(-70, 0),
            Icon("forward", 130).Tinted(Palette.Amber).Offset(200, 0)
        );

    /// <summary>
    /// An empty cell for one boss card, with the cross that strikes out a beaten boss ready but
    /// hidden.
    /// </summary>
    static Node BossCell()
    {
        var cell = new CardCellBoss();
        // The cross appears within 0.15 seconds while it drops from three times its size to normal
        // in 0.3. Only the longer tween reports to the cell, so AnimationFinished comes when the
        // cross has landed. The cell must be created before this, because the callback is bound to
        // it.
        var cross = Group(
                Shape("plate_white", RewardCard.Width, RewardCard.Height).Tinted(Palette.Ink).Faded(0.35f),
                Shape("cross_out", RewardCard.Width, RewardCard.Width).Offset(0, -50)
            )
            .With(
                new AlphaTween { Duration = 0.15f, Enabled = false },
                new ScaleTween
                {
                    From = new(3),
                    To = Vector3.One,
                    Duration = 0.3f,
                    Curve = Curve.EaseIn,
                    Enabled = false,
                    Finished = { cell.AnimationFinished },
                }
            );
        return Box(RewardCard.Width, RewardCard.Height, cross.Into(out cell.krisCross).Hidden())
            .Named("Boss")
            .With(cell);
    }

    /// <summary>
    /// Holds two acts in one place, the chapter titles and then the prize card, both hidden at
    /// first. The screen component switches between them, with the white sheet to cover the change.
    /// </summary>
    static Node ChapterOutro()
    {
        var screen = new SeasonOutroPrefab
        {
            card_prefab = RewardCard.Prize,
            colorForAnim = Palette.Amber,
            cardClick = UiSounds.Clip("card_turn"),
            a_chapterDone = UiSounds.Clip("chapter"),
            a_newRevenge = UiSounds.Clip("boss_new"),
        };
        var titles = Box(
            0,
            0,
            Value("", TextStyle.Banner).FontSize(110).Offset(0, 105).Into(out screen.top_text),
            Value("", TextStyle.Banner).Into(out screen.center_text),
            Value("", TextStyle.Banner)
                .FontSize(190)
                .Tinted(Palette.White, Palette.Amber)
                .Offset(0, -60)
                .Into(out screen.bottom_text)
        );
        // The hint to tap waits half a second and then fades in over another half, so the card is
        // seen first.
        var prize = Box(
            0,
            0,
            Rays(Palette.Amber, 1500).Faded(0.7f).Offset(0, 40),
            ResultPieces.Banner(
                Palette.Amber,
                ResultPieces.Headline("", Palette.Amber).Into(out screen.cardTopText)
            ),
            Paragraph("")
                .FontSize(54)
                .Offset(0, -520)
                .Into(out screen.l_tap)
                .With(screen.ta_tap = new() { Duration = 0.5f, Delay = 0.5f })
        );
        // Clicks on the scenery and any key of the pad lead to the same ClickOnBackground, but the
        // pad listener starts disabled. The root's alpha tween is also the trigger of the
        // sequence: its end calls ShowAnimationDelayed, so removing it would leave the titles
        // without that call.
        return FullScreen(
                "Chapter outro",
                ChapterScenery().OnClick(screen.ClickOnBackground).Named("Leave the chapter"),
                prize.Into(out screen.effect).Hidden(),
                TitleBurst().Into(out screen.levelUpAnim),
                titles.With(screen.w_text = new() { Duration = 0.3f }).Hidden(),
                Sheet(Palette.White)
                    .OnLayer(MenuLayers.Story + 10)
                    .With(screen.whiteScreen = new() { Duration = 0.3f })
                    .Hidden()
            )
            .With(
                SoundContent.ChapterOutroMusic(),
                new PadAnyKey { callbacks = { screen.ClickOnBackground }, Enabled = false },
                new AlphaTween
                {
                    Duration = 0.6f,
                    Finished = { screen.ShowAnimationDelayed },
                    From = 1,
                },
                screen
            );
    }
}
