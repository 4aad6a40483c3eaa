/*
 * Builds a track's scenery, works out the light that falls on it, and returns it all as chunks
 * ready to draw. The constructor lays out the placements; the instance Bake then makes the
 * materials, puts the shapes in their places and builds the light from those that cast shadows.
 * Only then are still parts, roads and land lit side by side into the shared chunks, which are
 * merged at the end and joined by the movers and sprites.
 */
namespace Darodo.Content;

/// <summary>Dresses a track and bakes its light. It makes no nodes, and spreads the work over all processors.</summary>
sealed class TrackBaker
{
    const float ShadowTexel = 0.5f;
    const float PictureCoarseness = 2;
    const int LandQueue = DrawQueue.Cutout + 1; // after all that stands on it, and hides most of it

    readonly Track track;
    readonly Scenery scenery;
    readonly float coarseness;
    readonly Chunks chunks = new();

    TrackBaker(Track track, RoadPose? onlyFrom)
    {
        this.track = track;
        // A quick picture doubles the shadow texel from 0.5 to 1, which leaves a quarter as many
        // to fill.
        coarseness = onlyFrom is null ? 1 : PictureCoarseness;
        scenery = new(track);
        Roadworks.AddBarriers(scenery);
        track.Dress(scenery);
        foreach (var hills in scenery.Land.Surroundings())
            scenery.Add(hills);
        if (onlyFrom is { } eye)
            scenery.Placements.RemoveAll(placement => !placement.MayShowFrom(eye));
        // Comes after the removal, so placements that were left out bring no movers. The movers
        // are gathered into a list of their own first, because a list can't grow while it is being
        // read.
        scenery.Placements.AddRange([.. scenery.Placements.SelectMany(placement => placement.Movers)]);
    }

    /// <param name="onlyFrom">For a quick picture: leaves out what is not seen from here, and blurs the shadows.</param>
    public static Chunk[] Bake(Track track, RoadPose? onlyFrom = null)
    {
        // The largest textures are painted while the scenery is laid out.
        Finish[] needed =
        [
            track.Style.Roadbed,
            track.Style.Ground,
            track.Style.Barrier,
            track.Style.BendBarrier,
            Finishes.Ripples,
        ];
        // Reading Texture is enough to have it painted. The Wait below also passes on an exception
        // thrown in here.
        var painting = Task.Run(() =>
            Parallel.Invoke(SkyDome.Bake, () => Parallel.ForEach(needed, finish => _ = finish.Texture))
        );
        var baked = new TrackBaker(track, onlyFrom).Bake();
        painting.Wait();
        return baked;
    }

    Chunk[] Bake()
    {
        var air = track.Atmosphere;
        // One material for each finish, shared by all parts that have it. The dictionary is
        // complete, queue included, before the threads below read from it.
        var materials = scenery
            .Placements.SelectMany(placement => placement.Model.Parts.Keys)
            .Distinct()
            .ToArray()
            .AsParallel()
            .Select(finish => (finish, finish.ToMaterial(air)))
            .ToDictionary();
        // Does nothing if no placement uses the hill cover.
        materials.GetValueOrDefault(track.Style.HillCover)?.Queue = LandQueue;
        // One for each finish of each placement, already moved to its place in the world. It is an
        // array because several steps below go through it, and a query would transform the shapes
        // anew each time.
        Part[] parts =
        [
            .. scenery
                .Placements.AsParallel()
                .SelectMany(placement =>
                    placement.Model.Parts.Select(part => new Part(
                        placement,
                        part.Key,
                        part.Value.Transformed(placement.Pose)
                    ))
                ),
        ];
        Lamp[] lamps = [.. scenery.Placements.SelectMany(placement => placement.Lamps)];
        // What glows, flies or is land throws no shadow. Only cutouts bring their texture, so that
        // light passes through their clear parts.
        var casters = parts
            .Where(part => !part.Finish.Glows && !part.Placement.Model.Flies && !IsLand(part))
            .Select(part => (part.Shape, part.Finish.IsCutout ? part.Finish.Texture : null));
        var light = new BakedLight(
            air,
            track.Course.Extent.Grown(130),
            ShadowTexel * coarseness,
            [.. casters],
            lamps
        );

        // Only a query: it runs when the result is put together in the last line, and needs the
        // finished light and materials.
        var movers = parts
            .Where(part => part.Placement.Motion is not null)
            .GroupBy(part => part.Placement)
            .AsParallel()
            .Select(mover => Moving(mover.Key, [.. mover], materials, light));
        // All three add to the same chunks at the same time, from many threads, so Chunks.Add must
        // bear that. Merge has to wait until they are done.
        Parallel.Invoke(
            () =>
                Parallel.ForEach(
                    parts.Where(part => part.Placement.Motion is null),
                    part =>
                        chunks.Add(
                            materials[part.Finish],
                            part.Placement.Rooted(Lit(part, light)),
                            part.Placement.Extent.Centre,
                            part.Placement.Reach
                        )
                ),
            () => AddRoads(new(track, light, coarseness)),
            () => AddLand(new(track, light, coarseness))
        );
        return [.. chunks.Merge(), .. movers, .. Sprites.Of(scenery, lamps)];
    }

    /// <summary>A chunk of its own, lit as it stands at first.</summary>
    Chunk Moving(Placement mover, Part[] parts, Dictionary<Finish, Material> materials, BakedLight light)
    {
        // The scale is dropped here and so is not undone by toNode: it stays in the vertices,
        // while the node gets only rotation and position.
        Matrix4x4.Decompose(mover.Pose, out _, out var rotation, out var position);
        Matrix4x4.Invert(
            Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position),
            out var toNode
        );
        // Lit comes first, since light and drift depend on the place and normal in the world. Only
        // afterwards may the normal be cleared and the alpha, here the reach, be overwritten.
        var shapes = parts.Select(part =>
            Lit(part, light)
                .Transformed(toNode)
                .With(vertex =>
                    vertex with
                    {
                        Normal = default, // it does not grow from its foot
                        Color = vertex.Color with { A = mover.Reach },
                    }
                )
        );
        var mesh = Kit.Joined([.. shapes]);
        mesh.IsOnlyDrawn = true;
        // Materials follow the order in which the shapes were joined, as both come from the same
        // array.
        return new(mesh, mover.Reach, [.. parts.Select(part => materials[part.Finish])])
        {
            Mover = (new(position, rotation), mover.Motion!),
        };
    }

    Shape Lit(Part part, BakedLight light)
    {
        if (part.Finish.Glows)
            return part.Shape;
        // The default has an alpha of 0, which leaves the colour as it is. Elsewhere drift settles
        // by the slope: none on walls, nor below a normal.Y of 0.45, and the full drift.A from 0.8
        // on.
        var drift = part.Finish.IsCutout || IsLand(part) ? default : track.Style.Drift;
        var colored = part.Shape.Painted(vertex =>
            Color.Lerp(
                vertex.Color * part.Placement.Tint,
                drift.Shaded(1.15f),
                drift.A * Noise.Ramp(0.45f, 0.8f, vertex.Normal.Y)
            )
        );
        // A new one for each shape, because it gathers vertices and lights in its own fields.
        // Cutouts and land pass no road, so their triangles are not cut.
        return new VertexLighting(
            vertex => light.At(vertex.Position, vertex.Normal, 0.4f + ShadowTexel * coarseness),
            part.Finish.IsCutout || IsLand(part) ? null : track.Course
        ).Bake(colored);
    }

    bool IsLand(Part part) => part.Finish == track.Style.Ground || part.Finish == track.Style.HillCover;

    void AddRoads(LightMaps maps)
    {
        foreach (var road in track.Roads)
        {
            var asphalt = maps.ForRoad(road);
            // Cloned from the finished asphalt, so that the markings start from the same material
            // as the road below them.
            var paint = asphalt.Clone("Markings");
            paint.State = paint.State with { OnSurface = true };
            var loose = maps.ForVerge(road, asphalt);
            var surface = new RoadSurface(track, road);
            foreach (var piece in Scenery.Pieces(road.Whole))
            {
                chunks.Add(asphalt, surface.Asphalt(piece), road.PointAt(piece.Middle), Chunks.Far);
                if (track.Style.Verge is { } verge)
                    chunks.Add(
                        loose,
                        surface.Verges(piece, verge.Color),
                        road.PointAt(piece.Middle),
                        Chunks.Far
                    );
                chunks.Add(paint, surface.Markings(piece), road.PointAt(piece.Middle), Chunks.Middle);
            }
        }
    }

    void AddLand(LightMaps maps)
    {
        var ground = maps.ForLand(scenery.Land);
        ground.Queue = LandQueue;
        foreach (var tile in scenery.Land.Tiles())
            chunks.Add(ground, tile, tile.Extent.Centre, Chunks.Far);
        // A track without water ends here, so anything meant for all tracks must be added above.
        if (track.Style.Water is not var (level, color))
            return;
        var water = new Material(TrackShaders.Water)
        {
            Texture = Finishes.Ripples.Texture,
            Color = color,
            Queue = LandQueue + 1,
        };
        var centre = scenery.Land.Area.Centre with { Y = level };
        chunks.Add(
            TrackShaders.InHaze(water, track.Atmosphere),
            Shapes.Floor(7000, 7000, 8, 8).Moved(centre),
            centre,
            Chunks.Far
        );
    }

    readonly record struct Part(Placement Placement, Finish Finish, Shape Shape);
}
