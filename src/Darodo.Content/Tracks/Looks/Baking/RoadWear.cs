/*
 * Works out how bright a road's surface is, and how much drift covers it, at a given distance and
 * lane. The constructor scatters skids and repairs once, with dice seeded by the track's id, so
 * the same track and road give the same wear. RowAt then gathers what depends on the distance
 * alone into a Row, and Row.At answers for single lanes on that line, which keeps the search
 * through skids and patches out of the inner step.
 */
using System.Runtime.CompilerServices;

namespace Darodo.Content;

/// <summary>What racing and weather have done to a road: the rubbered line, skid marks, repairs, grime and drifts.</summary>
sealed class RoadWear
{
    const float HalfAxle = 0.85f;
    const float Overlap = 0.35f; // two pixels of the map, so that no bare paving shows between the drift and the verge

    readonly Course road;
    readonly Track track;
    readonly Verge verge;
    readonly List<Skid> skids = [];
    readonly List<Patch> patches = [];

    public RoadWear(Track track, Course road)
    {
        this.track = track;
        this.road = road;
        verge = new(track, road);
        // Each roll moves the dice on, so a roll added, dropped or moved here changes all the
        // marks that come after it.
        var dice = new Dice(track.Id);
        float[] braking =
        [
            -25,
            25,
            .. road.Bends.SelectMany(bend => (float[])[bend.From, bend.Middle, bend.To]),
        ];
        foreach (
            float near in braking.SelectMany(place => Enumerable.Repeat(place, 3)).Concat(road.Whole.Every(60))
        )
        {
            float from = Maths.Wrap(near + dice.Between(-45, 10), road.Length);
            skids.Add(
                new(
                    new(from, from + dice.Between(25, 60)),
                    dice.Between(-6, 6),
                    dice.Between(-3, 3),
                    dice.Between(0.15f, 0.45f)
                )
            );
        }
        foreach (float from in road.Whole.Every(34))
            patches.Add(
                new(
                    new(from, from + dice.Between(5, 24)),
                    dice.Between(-8, 8),
                    dice.Between(0.8f, 2.2f),
                    dice.Pick(0.8f, 0.86f, 1.13f)
                )
            );
    }

    public Row RowAt(float distance)
    {
        float exposure = Exposure(distance);
        float unswept = Noise.Ramp(6, 40, MathF.Min(distance, road.Length - distance)); // the lap line is kept clear
        // Waves is rounded so that whole waves fit the lap: 4000 m gives 100. The racing line
        // averages curvature over 72 m, so it eases over before a bend begins; a curvature of
        // 0.005 puts it at 2.4, and from about 0.0104 it stays at 5.
        return new(
            distance / road.Length,
            Maths.Round(road.Length / 40),
            road.WallAt(distance),
            MathF.Min(verge.PavedAt(distance), road.WallAt(distance)),
            Math.Clamp(
                new Stretch(distance - 36, distance + 36).Every(12).Average(road.CurvatureAt) * 480,
                -5,
                5
            ),
            track.Style.DriftWidth * exposure,
            track.Style.DriftAcross * exposure * unswept,
            [.. skids.Where(skid => skid.Stretch.Holds(distance)).Select(skid => skid.At(distance))],
            [.. patches.Where(patch => patch.Stretch.Holds(distance))]
        );
    }

    /// <summary>From 0 to 1: nothing drifts under a roof, or where cars cross from one road to the other.</summary>
    float Exposure(float distance)
    {
        // How deep the place lies inside a tunnel, negative outside. The -100 is there because Max
        // throws on an empty run. Ten metres in, exposure is 0; from four metres outside, the
        // tunnel no longer counts.
        float sheltered = (road.IsLap ? track.Tunnels : [])
            .Select(tunnel => tunnel.Length / 2 - MathF.Abs(distance - tunnel.Middle))
            .Append(-100)
            .Max();
        return Noise.Ramp(10, -4, sheltered) * Noise.Ramp(10, 18, verge.ClearanceOfOtherRoad(distance));
    }

    /// <summary>One line across the road. <paramref name="Waves"/> is how often the noise changes along the lap.</summary>
    public readonly record struct Row(
        float Share,
        int Waves,
        float Wall,
        float Paved,
        float RacingLine,
        float DriftWidth,
        float DriftAcross,
        (float Lane, float Darkness)[] Skids,
        Patch[] Patches
    )
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public (float Brightness, float Drift) At(float lane)
        {
            float streaks = Noise.Tiled((lane - RacingLine / 2) / 32, Share, 56, down: Waves);
            float blotches = Noise.Tiled(lane / 32, Share, 9, 2, seed: 5, down: Waves * 5);
            float fromWall = Wall - MathF.Abs(lane);
            float fromVerge = Paved - MathF.Abs(lane);
            float shade = float.Lerp(0.7f, 1, Noise.Ramp(-0.2f, 0.9f, fromWall));
            // RowAt caps Paved at Wall, so this holds only where there is a verge, which takes no
            // rubber, skids or drift.
            if (fromVerge < -Overlap && Paved < Wall)
                return ((0.86f + 0.2f * blotches) * shade, 0);
            float rubber = Noise.Ramp(4.5f, 0.5f, MathF.Abs(lane - RacingLine));
            float brightness =
                (0.84f + 0.1f * streaks + 0.24f * blotches) * (1 - rubber * (0.1f + 0.24f * streaks));
            float unmarked = 1;
            // Each skid is two tyre marks, HalfAxle to either side of its lane: one at 2 darkens
            // 1.15 and 2.85. Multiplying lets crossing skids deepen each other without falling
            // below zero.
            foreach (var (middle, darkness) in Skids)
                unmarked *=
                    1 - darkness * Noise.Ramp(0.24f, 0.06f, MathF.Abs(MathF.Abs(lane - middle) - HalfAxle));
            brightness *= unmarked;
            foreach (var patch in Patches)
                brightness *= MathF.Abs(lane - patch.Lane) < patch.HalfWidth ? patch.Brightness : 1;
            // The ramp ends at -0.2, not at 0, so without the limit a track with no drift would
            // still get a thin band at the edge. Blotches of 0.5 carry the drift 0.85 times
            // DriftWidth inwards, and 1 carries it 2.8 times.
            float drift =
                DriftWidth < 0.05f
                    ? 0
                    : Noise.Ramp(
                        DriftWidth * (0.2f + 2.6f * blotches * blotches),
                        -0.2f,
                        fromVerge + streaks * 0.5f
                    );
            // Tyres clear the blown drift: a skid of darkness 0.45 leaves 0.55 squared, about 0.3
            // of it.
            if (DriftAcross > 0)
                drift = MathF.Max(drift, Blown(lane, streaks, rubber) * unmarked * unmarked);
            return (float.Lerp(brightness * shade, 0.95f, drift), drift);
        }

        /// <summary>Tongues that lie aslant, combed by the wheels and thinnest on the racing line.</summary>
        float Blown(float lane, float streaks, float rubber)
        {
            // Waves is about the road's length over 40, so this shifts the tongues some 0.8 m
            // along for each metre across, whatever the length.
            float tongues = Noise.Tiled(lane / 32, Share + lane / (Waves * 50), 4, 3, seed: 7, down: Waves * 2);
            return 0.46f
                * Noise.Ramp(
                    0.95f - DriftAcross,
                    1.6f - DriftAcross,
                    tongues + 0.3f * (streaks - rubber) + 0.15f * (MathF.Abs(lane) / Wall - 1)
                );
        }
    }

    public sealed record Patch(Stretch Stretch, float Lane, float HalfWidth, float Brightness);

    sealed record Skid(Stretch Stretch, float Lane, float Swerve, float Darkness)
    {
        public (float Lane, float Darkness) At(float distance)
        {
            // The swerve grows with the square of the share, so halfway along only a quarter of it
            // is reached. Darkness fades to 0 at both ends, and Max keeps the root from a sine
            // just below zero.
            float share = (distance - Stretch.From) / Stretch.Length;
            return (Lane + Swerve * share * share, Darkness * MathF.Sqrt(MathF.Max(0, float.SinPi(share))));
        }
    }
}
