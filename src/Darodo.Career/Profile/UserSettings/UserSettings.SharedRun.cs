/*
 * Builds the JSON that describes the player, the selected car and the run held in
 * PlayerStatistics. GetPlayerProfileAfterRace2 writes the fixed fields first, then adds the road
 * points if there are any, and last the car's upgrades together with the reference chips. The
 * helpers below bring single points and items into the shape of the format.
 */
using static Darodo.Engine.Json;

namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>The player and the run just driven, from which the server makes an opponent for others.</summary>
    public Json GetPlayerProfileAfterRace2()
    {
        var car = getCurrentCar() ?? throw new InvalidOperationException("No car is selected.");
        var run = PlayerStatistics.Instance;
        // Some numbers go through Quoted and others are written bare, so keep the form of each
        // field when changing it. The two weapon ids are fixed and do not follow the player's
        // mounted weapons.
        var body = new Json
        {
            ["name"] = Utils.ToBase64(Username),
            ["country"] = Country is Unset or "XX" ? "US" : Country,
            ["avatar"] = Quoted(Avatar),
            ["id"] = Id,
            ["carid"] = EnumHandler.Get_CarName_ByID(CarID),
            ["rating"] = Quoted(Rating),
            ["league"] = Quoted(League),
            ["level"] = Quoted(PlayerLevel.Level),
            ["leaguep"] = Quoted(LeagueProgress),
            ["tid"] = run.TrackID,
            ["did"] = run.TrackDirection,
            ["avgspd"] = Quoted(run.AverageSpeed),
            ["fwur"] = Quoted(run.FrontWeaponUsageRate),
            ["bwur"] = Quoted(run.BackWeaponUsageRate),
            ["fwid"] = EnumHandler.Get_WeaponName_ByID(WeaponType.RocketLauncher),
            ["bwid"] = EnumHandler.Get_WeaponName_ByID(WeaponType.Mine),
            ["tl"] = Quoted(run.TotalLaps),
            ["carbci"] = car.customization.id_case,
            ["carbcti"] = (int)car.customization.casePreset,
            ["carwhci"] = car.customization.id_wheel_color,
            ["carwhmi"] = car.customization.id_wheel_model,
            ["carwci"] = car.customization.id_window,
        };
        // The field is left out altogether when no range was recorded. SelectMany flattens the
        // points into one array, so three numbers in a row, distance, speed and deviation, make up
        // a point.
        if (run.RoadHandler_W.GetRange() is { Count: > 0 } points)
            body["roadpoints"] = Json.Array(points.SelectMany(SharedPoint));
        // OfType drops the nulls that GetItemById gives for upgrades it cannot find.
        body["items"] = Json.Array(
            car.upgradesID.Select(Inventory.GetItemById).Concat(ReferenceChips()).OfType<Item>(),
            SharedItem
        );
        return body;
    }

    // The format has no zeros: a point with one is left out, and the replay bridges the gap.
    static Json[] SharedPoint(RoadPoint point)
    {
        // The zero test runs on the rounded values. Distance 120.4, speed 33.5 and deviation 0.35
        // become 120, 34 and 0.4, but a deviation of 0.04 rounds to 0 and drops the whole point,
        // which keeps the groups of three aligned.
        float[] values = [Rounded(point.distance, 0), Rounded(point.speed, 0), Rounded(point.deviation, 1)];
        if (values.All(value => value != 0))
            return [(int)values[0], (int)values[1], values[2]];
        TqDebug.Log($"The road point at {point.distance} m holds a zero and is left out");
        return [];
    }

    // By way of decimal, so that 0.35f counts as a half although it is stored a hair below one.
    static float Rounded(float value, int decimals) =>
        (float)Math.Round(decimal.CreateSaturating(value), decimals, MidpointRounding.AwayFromZero);

    static Json SharedItem(Item item) =>
        new()
        {
            ["id"] = item.id,
            ["name"] = item.name,
            ["type"] = item.type,
            ["level"] = Quoted(item.level),
            ["rarity"] = Quoted(item.rarity),
        };
}
