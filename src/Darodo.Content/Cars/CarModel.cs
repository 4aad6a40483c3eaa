namespace Darodo.Content;

/// <summary>One of the cars: its measurements, and its meshes, each built on first use.</summary>
public sealed class CarModel
{
    static readonly Dictionary<CarIDs, CarDesign> Designs = new()
    {
        [CarIDs.Necrolancer] = new MuscleCar(),
        [CarIDs.Stephanie] = new BeachCoupe(),
        [CarIDs.Rusty] = new RatRod(),
        [CarIDs.Motorheart] = new Dragster(),
        [CarIDs.Beaver] = new Pickup(),
        [CarIDs.Inspector] = new Interceptor(),
        [CarIDs.Lightning] = new Wedge(),
        [CarIDs.Mountain] = new OffRoader(),
        [CarIDs.Oscar] = new Cruiser(),
        [CarIDs.Space] = new RocketCar(),
        [CarIDs.Panthera] = new GrandTourer(),
        [CarIDs.Prickly] = new Buggy(),
        [CarIDs.Armorman] = new ArmouredVan(),
        [CarIDs.Vendravoodoo] = new Hearse(),
        [CarIDs.Hacker] = new HotHatch(),
        [CarIDs.Phantom] = new StealthCar(),
        [CarIDs.Car33] = new Streamliner(),
        [CarIDs.Car34] = new Hauler(),
        [CarIDs.Car35] = new OpenWheeler(),
    };

    // A race's meshes are kept through a visit to the garage; the showroom's are too large for that.
    static readonly Cache<(CarModel Model, CarDetail Detail), CarMeshes> Raced = new(
        key => key.Model.ForRace(key.Detail),
        outlasts: 2
    );
    static readonly Cache<CarModel, CarMeshes> Shown = new(model =>
        model.Shaded(model.Build(CarDetail.Showroom))
    );

    CarModel(CarIDs id)
    {
        Id = id;
        IsPro = EnumHandler.IsProCar(id);
        Design =
            Designs.GetValueOrDefault(EnumHandler.GetNormalCarByCarID(id))
            ?? throw new InvalidOperationException($"{id} has no design.");
    }

    public static IReadOnlyList<CarModel> All { get; } =
    [.. Enumerable.Range(0, EnumHandler.CarCount).Select(id => new CarModel((CarIDs)id))];

    public CarIDs Id { get; }
    public bool IsPro { get; }
    public Stance Stance => Design.Stance;

    /// <summary>The measurements and mounting points of the body as the player races it.</summary>
    public CarShell Shell => Measured.Shell;

    public WeaponSeats Seats => Measured.Seats;

    /// <summary>The panels and the wheels, up to the roof.</summary>
    public Bounds CollisionBounds
    {
        get
        {
            float side = Stance.HalfTrack + Stance.TyreWidth / 2;
            var (min, max) = Shell.Panels;
            return new(new(-side, 0, min.Z), new(side, MathF.Max(max.Y, Shell.RoofMount.Y - 0.1f), max.Z));
        }
    }

    internal CarDesign Design { get; }
    internal Wheel Wheel => IsPro ? Design.ProWheel : Design.Wheel;
    internal Mesh HeadGlow => field ??= Haloes.Of(Shell.HeadLamps, Direction.Forward);
    internal Mesh TailGlow => field ??= Haloes.Of(Shell.TailLamps, Direction.Back);

    Measures Measured => field ??= new(Build(CarDetail.Player));

    public static CarModel Of(CarIDs id) => All[(int)id];

    public Bodywork Build(CarDetail detail)
    {
        var coachwork = new Coachwork(Stance, detail);
        Design.Build(coachwork);
        coachwork.FittingKit = true;
        if (IsPro)
            Design.FitProKit(coachwork);
        return coachwork.Finish();
    }

    public CarMeshes Meshes(CarDetail detail) =>
        detail == CarDetail.Showroom ? Shown[this] : Raced[(this, detail)];

    /// <summary>Makes the meshes and takes the measurements side by side, for a caller who would wait for both.</summary>
    public void Prepare(CarDetail detail) => Parallel.Invoke(() => Meshes(detail), () => _ = Measured);

    // Opponents draw one part only.
    CarMeshes ForRace(CarDetail detail) =>
        detail == CarDetail.Player
            ? Apart(Build(detail), part => part)
            : new(Build(detail).Whole.ToMesh($"{Id} {detail}"), null, null);

    CarMeshes Apart(Bodywork car, Func<Shape, Shape> finish) =>
        new(
            finish(car.Body).ToMesh($"{Id} body"),
            IsPro ? finish(car.Kit).ToMesh($"{Id} kit") : null,
            car.Glass.ToMesh($"{Id} glass")
        );

    /// <summary>Darkens the corners and crevices of all but the lamps.</summary>
    CarMeshes Shaded(Bodywork car)
    {
        var blockers = new TriangleTree(car.Body + car.Kit);
        return Apart(
            car,
            part =>
            {
                var (lamps, rest) = part.Split(v => v.Uv.X == (int)Trim.Stuff.Lamp ? 1 : -1);
                return (rest.Occluded(0.25f, darkest: 0.55f, rays: 8, blockers) + lamps).Compacted();
            }
        );
    }

    /// <summary>All that is kept for good of a modelled body.</summary>
    sealed class Measures(Bodywork bodywork)
    {
        public CarShell Shell { get; } = bodywork.Shell;
        public WeaponSeats Seats { get; } = WeaponSeats.On(bodywork);
    }
}
