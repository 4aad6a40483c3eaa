/*
 * Furnishes its node with the baked room just before a frame is drawn. Enabling it hooks Build to
 * the world's drawing event, and Build unhooks it again by disabling the component. The costly
 * bake is cached for all uses, so calling Bake earlier spares that first frame the wait.
 */
namespace Darodo.Content;

/// <summary>The room round the showroom car. It is baked when it is first drawn.</summary>
sealed class Workshop : Component
{
    /// <summary>
    /// Only lamps with a halo are kept for flares; the light of all of them is already in the
    /// meshes.
    /// </summary>
    static readonly Cached<Room> Baked = new(() =>
    {
        var baker = new WorkshopBaker();
        return new(baker.Bake(), [.. baker.Lamps.Where(lamp => lamp.Halo > 0)]);
    });

    public static void Bake() => _ = Baked.Value;

    /// <summary>The furnished room, apart from any scene.</summary>
    public static Node Example() => new Template(() => Furnish(new("Workshop"))).Prototype;

    protected override void OnCreated()
    {
        // The turntable's top is as high above the room's floor as this lowers the room, so the
        // deck comes to lie at height 0.
        Node.LocalPosition = Direction.Up * WorkshopPlan.FloorLevel;
        Lighting.Current.FogColor = Color.Hex(0x8a8c96);
        Lighting.Current.Zenith = Color.Hex(0x4a6488);
        Lighting.Current.SunDirection = new(-0.4f, -0.8f, 0.45f);
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Build;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Build;

    void Build()
    {
        // This runs OnDisabled, which takes Build off the event, so the next frame doesn't furnish
        // the room again.
        Enabled = false;
        Furnish(Node);
    }

    static Node Furnish(Node room)
    {
        var (parts, lamps) = Baked.Value;
        foreach (var (mesh, material) in parts)
            room.AddChild("Part").Add(new DrawnMesh(mesh, material));
        foreach (var lamp in lamps)
            room.AddChild("Halo", lamp.Position)
                .Add(
                    new Flare
                    {
                        Size = new(lamp.Halo * 2),
                        Color = lamp.Color.Clamped(),
                        Brightness = 0.35f,
                    }
                );
        return room;
    }

    sealed record Room((Mesh Mesh, Material Material)[] Parts, Lamp[] Lamps);
}
