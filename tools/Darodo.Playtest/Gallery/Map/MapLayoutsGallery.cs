/*
 * Builds layouts, notices and reward cards by hand and stages them one after another on the open
 * map. Each page component is given its templates and parts first, then Show attaches its node,
 * runs its build step, takes the picture and hides it. Some parts are shared: two grouped pages
 * use one events line, and the dossier popup is filled through the city page.
 */
using static Darodo.Content.Theme;

namespace Darodo.Playtest;

/// <summary>Pictures the page layouts and notices that the races map does not open by itself, staged on it.</summary>
public sealed class MapLayoutsGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        // Set before the map opens, so that it opens with the lock already lifted.
        Economy.lockedFeatureLevel = 0;
        game.OpenMap(eventId: 9);
        var map = RacesMap.Instance!;
        // Hides the map's own campaign page, which would otherwise show together with the staged
        // ones.
        map.campaignManager.Node.Active = false;
        // Borrowed from the revenge page and handed to both grouped managers, whose build step is
        // this line's TweenComplete and not an Init of their own.
        var line = map.revengeManager.eventsManager;
        Template campaignPin = new(() => MapPins.EventOnLine(new CampaignButton())),
            seriesPin = new(MapPins.SeriesOnLine),
            cashPin = new(MapPins.Cash);
        // One component with two users: the popup is built around it, and the city page holds it
        // as carInfo.
        var dossier = new UpdateCarInfo();
        var dossierPopup = SpareMapNotices.Dossier(dossier);

        var spaced = new CampaignManager { prefabRace = campaignPin };
        Show("map-layout-spaced", Page(spaced, MapPages.Line(map, spaced)), spaced.Init);
        var city = new CampaignManagerGrouped
        {
            prefabRace = campaignPin,
            prefabCash = cashPin,
            carInfo = dossier,
        };
        Show("map-layout-city", Page(city, MapPages.Line(map, city)), city.Init);
        var grouped = new CampaignManagerTest
        {
            eventsManager = line,
            prefabRace = campaignPin,
            prefabCash = cashPin,
        };
        // The strips are made while the arguments are evaluated, which also assigns bossInfo and
        // rewardInfo, so both are set before Show runs the build step.
        Show(
            "map-layout-grouped",
            Page(
                grouped,
                MapPages.BossStrip(grouped.bossInfo = new()),
                MapPages.PrizeStrip(grouped.rewardInfo = new())
            ),
            line.TweenComplete
        );
        var series = new OnlineSeriesManager { prefabRace = seriesPin };
        // The out argument fills l_time before Init is called.
        Show(
            "map-layout-series",
            Page(series, MapPages.Line(map, series), TimeLeft(out series.l_time)),
            series.Init
        );
        var groupedSeries = new OnlineSeriesManagerTest { eventsManager = line, prefabRace = seriesPin };
        Show(
            "map-layout-series-grouped",
            Page(groupedSeries, TimeLeft(out groupedSeries.l_time)),
            line.TweenComplete
        );

        // Relies on the city page staged earlier: its BossClicked runs once the dossier is on the
        // map. That page is hidden by then, but not destroyed.
        Show("map-dossier", dossierPopup, city.BossClicked);
        Show("map-online-locked", SpareMapNotices.OnlineLocked());
        Show("map-event-locked", SpareMapNotices.EventLocked());
        Show("map-lucky-cards", SpareMapNotices.CampaignCards());
        // The two chances are written to add up to 100%.
        Show(
            "map-cup-chances",
            SpareMapNotices.CupCards(Chance("pack", 2, "15%"), Chance(Currencies.Credits, 25, "85%"))
        );
        Show("map-reward-kinds", RewardKinds());
        // This notice belongs to the map already, so it is shown through its own instance. Nothing
        // hides it again, which suits the last picture.
        PvpEventsNotReady.Instance!.Show(MapTime.After(TickClock.Ticks, 4000), cupEvents: true);
        album.AddAfter(1, "map-cup-not-open");

        // Attaches the node before running build, so the page is part of the map when it fills
        // itself. The wait of 1.5 seconds lets it settle, and hiding it keeps it out of the next
        // picture.
        void Show(string picture, Node staged, Action? build = null)
        {
            map.Node.With(staged);
            build?.Invoke();
            album.AddAfter(1.5f, picture);
            staged.Active = false;
        }
    }

    /// <summary>
    /// Puts the page component on the same node that holds its content.
    /// </summary>
    static Node Page(Component page, params Node[] content) => FullScreen("Layout", content).With(page);

    /// <summary>
    /// Hands the label back through the out parameter, so a caller can store it in its page while
    /// the node is still being put together.
    /// </summary>
    static Node TimeLeft(out Label label) =>
        Inset(Value().Into(out label)).At(Pivot.TopRight, -Margin, -TopBarHeight - 30);

    /// <summary>
    /// Only name, amount and percentage vary; the rarity is the same for each card.
    /// </summary>
    static Node Chance(string name, int amount, string percent) =>
        SpareMapNotices
            .CupItem()
            .Set<CupItemPanelData>(line =>
                line.Init(
                    new()
                    {
                        name = name,
                        amount = amount,
                        rarity = 2,
                    },
                    percent
                )
            );

    /// <summary>
    /// One card for each kind of reward, with several names where a type has more than one look.
    /// The 12 entries fill the 6 by 2 grid exactly, so another entry needs a larger grid.
    /// </summary>
    static Node RewardKinds()
    {
        (string Type, string Name)[] rewards =
        [
            (ItemTypes.Material, "m_85"),
            (ItemTypes.Currency, Currencies.Cash),
            (ItemTypes.Currency, Currencies.Medals),
            (ItemTypes.Piece, "c_rusty_pro_1"),
            (ItemTypes.Piece, "c_mortar_1"),
            (ItemTypes.Booster, "booster_health"),
            (ItemTypes.Character, "4"),
            (ItemTypes.LevelUp, "lvl_pve"),
            (ItemTypes.LevelUp, "lvl_pvp"),
            (ItemTypes.LevelUp, "lvl_car"),
            (ItemTypes.Unlock, "unl_cus"),
            (ItemTypes.Unlock, "unl_oc"),
        ];
        // Select is lazy, so the cards are made when the grid goes through them.
        var cards = rewards.Select(reward =>
            RewardViews
                .Card(withTitle: true)
                .Set<RewardView>(view => view.InitItem(new() { type = reward.Type, name = reward.Name }, null))
        );
        var sale = MapPins.CratesSale().Set<CratesEventButton>(button => button.Init());
        return FullScreen("Rewards", Backdrop(), Row(Grid(6, 2, 390, 530, cards).Scaled(0.8f), sale))
            .OnLayer(PopupDepth);
    }
}
