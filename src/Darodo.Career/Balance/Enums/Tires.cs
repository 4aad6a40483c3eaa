namespace Darodo.Career;

/// <summary>The tyre of one axle, which is the name of its tables.</summary>
public enum Tires
{
    competition_front,
    competition_rear,
    supersport_front,
    supersport_rear,
    sport_front,
    sport_rear,
    touring_front,
    touring_rear,
    offroad_front,
    offroad_rear,
    truck_front,
    truck_rear,
}
