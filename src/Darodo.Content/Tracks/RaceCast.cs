/*
 * Prepares a race ahead of time in two steps. Bake works out the large meshes in parallel, and
 * Examples hands out dormant nodes for the track, the sky, the paints and the cars. Both get their
 * cars from Cars, so the chosen event and car must be settled before either runs.
 */
namespace Darodo.Content;

/// <summary>What a race will show, made ready behind the screens that come before it.</summary>
static class RaceCast
{
    static readonly CarDetail[] Details = [CarDetail.Player, CarDetail.Near, CarDetail.Middle, CarDetail.Far];

    /// <summary>The large meshes, on all spare processors.</summary>
    public static void Bake(Track track, bool isTutorial)
    {
        // Listed here, before the parallel work starts, so that the season and the settings are
        // read on the calling thread.
        CarIDs[] cars = [.. Cars(isTutorial)];
        // Returns when all three jobs are done. Cars are paired with details, so three cars make
        // twelve mesh jobs.
        Parallel.Invoke(
            () => TrackLooks.Bake(track),
            () => Parallel.ForEach(cars, car => _ = CarModel.Of(car).Seats),
            () =>
                Parallel.ForEach(
                    cars.SelectMany(_ => Details, (car, detail) => (car, detail)),
                    part => CarModel.Of(part.car).Meshes(part.detail)
                )
        );
    }

    /// <summary>
    /// Runs lazily: a node is built when the caller asks for it, which lets the work be spread out.
    /// </summary>
    public static IEnumerable<Node> Examples(Track track, bool isTutorial)
    {
        yield return Dormant(() => TrackLooks.Example(track));
        yield return Dormant(() => SkyDome.Build(track.Atmosphere));
        yield return Dormant(CarPaints);
        foreach (var car in Cars(isTutorial))
            yield return Dormant(() => RaceCar.Build(car));
    }

    /// <summary>The cars get their bodies only once the race is built.</summary>
    static Node CarPaints()
    {
        var panel = Shapes.Box(1, 1, 1).ToMesh("Panel");
        var root = new Node("Car paints");
        Material[] paints = [CarMaterials.Body(), CarMaterials.Glass()];
        foreach (var paint in paints)
            root.AddChild(paint.Name).Add(new DrawnMesh(panel, paint));
        return root;
    }

    static Node Dormant(Func<Node> build) => new Template(build).Prototype;

    static IEnumerable<CarIDs> Cars(bool isTutorial)
    {
        var race = isTutorial ? SeasonController.Instance.GetEvent(-1) : SeasonController.raceEventSelected;
        var own = isTutorial ? CarIDs.PricklyPro : UserSettings.Instance.CarID;
        // The player's car comes first and repeated cars are dropped: own A with enemies B, A, B
        // gives A, B. Without an event or enemies the player's car alone remains.
        return (race?.enemies ?? []).Select(enemy => enemy.carID).Prepend(own).Distinct();
    }
}
