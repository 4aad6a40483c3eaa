/*
 * Works the event panel as a player would, by clicking nodes by name on an opened map, and checks
 * where advice leads, how the ranking follows the car's power and which cars a restricted race
 * lets in. Panel is looked up through Map on each use. Conditions that the panel shows are set
 * before the click on "Championship" that opens it.
 */
namespace Darodo.Game.Tests;

public sealed class EventPanelTests : MapTest
{
    static EventInfoPanel Panel => Map.eventInfoPanel;

    [Theory]
    [InlineData(EventInfoPanel.BoosterAdvice, "map_boosters", "boosters_confirm")]
    [InlineData(EventInfoPanel.LargeUpgradeAdvice, "map_tuners,Curator button,garage_upgrades", "Part Speed")]
    [InlineData(EventInfoPanel.CarAdvice, "Advice,car_advice_shop", "Car shop")]
    [InlineData(EventInfoPanel.MinesAdvice, "Advice,map_to_weapons", nameof(WeaponType.Mine))]
    public void Each_piece_of_advice_leads_to_where_it_can_be_followed(
        int advice,
        string clicks,
        string reached
    )
    {
        // The list holds this one entry alone, so no other advice can take its place.
        Difficulty.Instance.eventsRecommendation = [new(advice, float.MaxValue)];
        OpenMap(eventId: 8);
        Click("Championship");
        // The target must be absent first, or finding it afterwards would not show that the clicks
        // led there.
        Assert.Null(Find.Named(reached));

        Array.ForEach(clicks.Split(','), Click);
        Run(1);

        Assert.NotNull(Find.Named(reached));
    }

    [Fact]
    public void A_weak_car_is_told_what_it_lacks_and_climbs_the_ranking_once_upgraded()
    {
        OpenMap(eventId: 22);
        Click("Championship");
        Assert.False(Panel.b_race.Active);
        // Searches afresh on each call, so it follows the reordering; index 0 is the first place
        // and 5 the sixth.
        int RankOfPlayer() => Panel.players.FindIndex(line => line.l_name.Text == Player.Username);
        Assert.Equal(5, RankOfPlayer());

        Click("Race locked");
        Assert.Contains($"/{Panel.selectedEvent!.minCarPower}", Panel.carpowerPopup.l_carpower.Text);
        Click("power_lacking_upgrade");
        Player.CarAdded(CarIDs.Motorheart);
        Player.CarID = CarIDs.Motorheart;
        Run(1);
        Click("b_Back");
        Run(2);

        Assert.Equal((0, true), (RankOfPlayer(), Panel.b_race.ActiveInTree));
        // The list order must match the heights on screen, with the greatest Y first.
        Assert.Equal(Panel.players, Panel.players.OrderByDescending(line => line.Node.Position.Y));
    }

    [Theory]
    [InlineData(CarIDs.Necrolancer, false)]
    [InlineData(CarIDs.NecrolancerPro, true)]
    public void A_race_for_one_car_names_it_and_takes_its_pro_version_too(CarIDs required, bool onlyPro)
    {
        OpenMap(eventId: 1);
        SeasonController.Instance.GetEvent(1).requiredCarId = required;
        Click("Championship");
        EventInfoStatusView strip = Panel.eventInfoStatusView;
        // The pro mark shows only when the plain car is required, so it is the opposite of
        // onlyPro.
        Assert.Equal((false, !onlyPro), (Panel.b_race.Active, strip.s_needed_car_pro.Node.Active));
        Assert.Contains(Strings.Instance.get_carname(required), strip.l_car_required.Text);

        // The panel is closed and opened again so that it judges the newly chosen car.
        Panel.BackClicked();
        Player.CarAdded(CarIDs.NecrolancerPro);
        Player.CarID = CarIDs.NecrolancerPro;
        Click("Championship");
        Assert.True(Panel.b_race.Active);
    }
}
