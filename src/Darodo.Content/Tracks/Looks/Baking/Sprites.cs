/*
 * Turns lamps, plumes, mist banks and beams into flat squares, joined into one mesh and one chunk
 * for each kind of sprite. A square's vertices carry no real outline: the normal and sometimes the
 * colour's alpha hold numbers for the shader, and Uv tells which corner it is. Of is an iterator,
 * so nothing is built until its result is walked through.
 */
namespace Darodo.Content;

/// <summary>The meshes of the sprite shader: halos, smoke, mist, beams, and lamps mirrored in a wet road.</summary>
static class Sprites
{
    const int PuffsPerPlume = 12;
    const float ReflectedWithin = 30; // metres from the wall

    /// <summary>
    /// In order round the square, so that 0, 1, 2 and 0, 2, 3 are its two halves.
    /// </summary>
    static readonly Vector2[] Corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];

    public static IEnumerable<Chunk> Of(Scenery scenery, IReadOnlyList<Lamp> lamps)
    {
        var track = scenery.Track;
        Lamp[] seen = [.. lamps.Where(lamp => lamp.Halo > 0)];
        var halos = seen.Select(lamp => Square(lamp.Position, lamp.Color, new(lamp.Halo, 0, 0)));
        // The second value spreads a plume's puffs over 0 to 1, one in each twelfth: puff 3 with a
        // hash of 0.5 gets 0.29. The plume's X goes into the hash so that plumes differ.
        var puffs =
            from plume in scenery.Placements.SelectMany(placement => placement.Plumes)
            from puff in Enumerable.Range(0, PuffsPerPlume)
            select Square(
                plume.Position,
                plume.Color,
                new(plume.Radius, (puff + Noise.Hash(puff, (int)plume.Position.X)) / PuffsPerPlume, 0)
            );
        var mists = scenery.Mists.Select(
            (bank, i) => Square(bank.Position, bank.Color, new(bank.Radius, i, 0))
        );
        // The road's slope travels in two places, X in the normal and Z in the alpha, beside the
        // road's height. On a level road both are 0.
        var reflections =
            from lamp in seen
            where track.Style.IsWet && lamp.Range > 0 && track.Course.Clearance(lamp.Position) < ReflectedWithin
            let road = track.Course.FrameAt(track.Course.Nearest(lamp.Position).Distance)
            let slope = road.Forward * road.Forward.Y
            select Square(
                lamp.Position,
                lamp.Color with
                {
                    A = slope.Z,
                },
                new(lamp.Halo, slope.X, road.Position.Y)
            );

        (Shader Shader, IEnumerable<Shape> Squares, int Queue)[] kinds =
        [
            (TrackShaders.Reflection, reflections, DrawQueue.Marks),
            (TrackShaders.Smoke, puffs, DrawQueue.Marks + 100),
            (TrackShaders.Mist, mists, DrawQueue.Marks + 100),
            (TrackShaders.Beam, scenery.Beams.Select(Strip), DrawQueue.Marks + 200),
            (TrackShaders.Halo, halos, DrawQueue.Marks + 200),
        ];
        foreach (var (shader, squares, queue) in kinds)
        {
            var mesh = new Shape(squares).ToMesh(shader.Name);
            // A dry track, for one, has no reflections.
            if (mesh.TriangleCount == 0)
                continue;
            // All corners of a square lie at its centre, so the mesh's own bounds leave out the
            // size it is drawn at.
            mesh.Bounds = mesh.Bounds.Grown(200);
            var material = new Material(shader) { Texture = Finishes.Ripples.Texture, Queue = queue };
            yield return new(mesh, Chunks.Far, TrackShaders.InHaze(material, track.Atmosphere));
        }
    }

    /// <summary>
    /// The normal holds the beam's direction with the radius as its length. The two corners with a
    /// positive Uv.Y move to the far end, the other two stay at the start.
    /// </summary>
    static Shape Strip(Beam beam) =>
        Square(beam.From, beam.Color with { A = beam.Reach }, (beam.To - beam.From).Unit() * beam.Radius)
            .With(corner => corner.Uv.Y > 0 ? corner with { Position = beam.To } : corner);

    static Shape Square(Vector3 centre, Color color, Vector3 values)
    {
        var square = new Shape();
        square.Vertices.AddRange(Corners.Select(corner => new ShapeVertex(centre, values, corner, color)));
        square.Indices.AddRange(0, 1, 2, 0, 2, 3);
        return square;
    }
}
