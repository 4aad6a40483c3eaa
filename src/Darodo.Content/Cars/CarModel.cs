namespace Darodo.Content;

/// <summary>One of the 35 cars: its measurements, and its meshes, each built on first use.</summary>
public sealed class CarModel
{
    static readonly CarDesign[] Designs =
    [
        new MuscleCar(),
        new BeachCoupe(),
        new RatRod(),
        new Dragster(),
        new Pickup(),
        new Interceptor(),
        new Wedge(),
        new OffRoader(),
        new Cruiser(),
        new RocketCar(),
        new GrandTourer(),
        new Buggy(),
        new ArmouredVan(),
        new Hearse(),
        new HotHatch(),
        new StealthCar(),
        new Streamliner(),
        new Hauler(),
        new OpenWheeler(),
    ];

    const int ModelsWithPro = 16;

    readonly Dictionary<CarDetail, CarMeshes> meshes = [];

    CarModel(int id)
    {
        Id = (CarIDs)id;
        IsPro = id / ModelsWithPro == 1;
        Design = Designs[id < ModelsWithPro ? id : id - ModelsWithPro];
    }

    public static IReadOnlyList<CarModel> All { get; } =
    [.. Enumerable.Range(0, Designs.Length + ModelsWithPro).Select(id => new CarModel(id))];

    public CarIDs Id { get; }
    public bool IsPro { get; }
    public Stance Stance => Design.Stance;

    /// <summary>The body as the player races it, with its measurements and mounting points.</summary>
    public CarShell Shell => field ??= Build(CarDetail.Player);

    public WeaponSeats Seats => field ??= WeaponSeats.On(Shell);

    /// <summary>The panels and the wheels, up to the roof.</summary>
    public Bounds CollisionBounds
    {
        get
        {
            var side = Stance.HalfTrack + Stance.TyreWidth / 2;
            var (min, max) = Shell.Panels;
            return new(new(-side, 0, min.Z), new(side, MathF.Max(max.Y, Shell.RoofMount.Y - 0.1f), max.Z));
        }
    }

    internal CarDesign Design { get; }
    internal Mesh HeadGlow => field ??= Haloes.Of(Shell.HeadLamps, Direction.Forward);
    internal Mesh TailGlow => field ??= Haloes.Of(Shell.TailLamps, Direction.Back);

    public static CarModel Of(CarIDs id) => All[(int)id];

    public CarShell Build(CarDetail detail)
    {
        var coachwork = new Coachwork(Stance, detail);
        Design.Build(coachwork);
        coachwork.FittingKit = true;
        if (IsPro)
            Design.FitProKit(coachwork);
        return coachwork.Finish();
    }

    public CarMeshes Meshes(CarDetail detail) =>
        meshes.TryGetValue(detail, out var made)
            ? made
            : meshes[detail] = detail switch
            {
                CarDetail.Player => Apart(Shell, part => part),
                CarDetail.Showroom => Shaded(Build(detail)),
                // Opponents draw one part only.
                _ => new(Build(detail).Whole.ToMesh($"{Id} {detail}"), null, null),
            };

    CarMeshes Apart(CarShell shell, Func<Shape, Shape> finish) =>
        new(
            finish(shell.Body).ToMesh($"{Id} body"),
            IsPro ? finish(shell.Kit).ToMesh($"{Id} kit") : null,
            shell.Glass.ToMesh($"{Id} glass")
        );

    /// <summary>Darkens the corners and crevices of all but the lamps.</summary>
    CarMeshes Shaded(CarShell shell)
    {
        var blockers = new TriangleTree(shell.Body + shell.Kit);
        return Apart(
            shell,
            part =>
            {
                var (lamps, rest) = part.Split(v => v.Uv.X == (int)Trim.Stuff.Lamp ? 1 : -1);
                return (rest.Occluded(0.25f, darkest: 0.55f, rays: 8, blockers) + lamps).Compacted();
            }
        );
    }
}
