/*
 * Paints the clouds in two passes. The first piles up heaps of round puffs, from the farthest to
 * the nearest, in a picture of their own, which is then slightly blurred. The second reads that
 * picture at places shifted by noise, which frays the outlines, and adds the streaks in blue. The
 * dice have a fixed seed, so the sky comes out the same each time.
 */
namespace Darodo.Content;

/// <summary>
/// The clouds over half the horizon. Red is how solid the heaped clouds are, green how near their tops, and blue how
/// thick the streaks are that lie above them.
/// </summary>
static class CloudPanorama
{
    const int Width = 1024,
        Height = 256;
    const int Heaps = 26;

    public static Painting Paint()
    {
        var heaps = new Painting(Width, Height, new Color(0, 0.6f, 0));
        var dice = new Dice(8);
        for (int i = 0; i < Heaps; i++)
        {
            // Most are far off, and so low and small.
            float nearness = MathF.Pow((float)i / Heaps, 3);
            // Steps of 0.618 of the width keep neighbours in the run well apart. By the last heap
            // X is over 15 widths, so this counts on the picture going round from side to side.
            AddHeap(
                heaps,
                dice,
                new(i * 0.618f * Width, 12 + 135 * nearness),
                (40 + 66 * nearness) * dice.Between(0.55f, 1.35f)
            );
        }
        heaps.Blur(1);
        return new(
            Width,
            Height,
            (u, v) =>
            {
                var fray =
                    new Vector2(Noise.Tiled(u, v, 70, 3, down: 60), Noise.Tiled(u, v, 130, 3, 5, down: 30))
                    - new Vector2(0.5f);
                var place = new Vector2(u * Width, v * Height) + fray * new Vector2(14, 7) * (0.7f + v);
                return Sample(heaps, place) with { B = Streaks(u, v), A = 1 };
            }
        );
    }

    /// <summary>Puffs on a flat base, the highest first, so that each lower one stands before them.</summary>
    static void AddHeap(Painting sky, Dice dice, Vector2 foot, float halfWidth)
    {
        const int Puffs = 110;
        float height = halfWidth * dice.Between(0.36f, 0.62f);
        float lean = dice.Between(-0.4f, 0.4f);
        for (int i = 0; i < Puffs; i++)
        {
            // Falls from 1 towards 0, quickly at first: halfway through the puffs it is 0.25, so
            // the lower quarter gets half of them. The heap narrows to a fifth of its width at the
            // top.
            float level = MathF.Pow(1 - (float)i / Puffs, 2);
            float across = dice.Between(-1, 1) * (1 - 0.8f * MathF.Sqrt(level));
            var centre = foot + new Vector2((across + lean * level) * halfWidth, level * height * 0.8f);
            float radius = halfWidth * dice.Between(0.06f, 0.17f) * (1 - 0.6f * MathF.Abs(across));
            // Four below the foot the cover is 0, so starting there loses nothing and gives the
            // flat base.
            for (int y = (int)MathF.Max(foot.Y - 4, centre.Y - radius); y <= centre.Y + radius; y++)
            for (int x = (int)(centre.X - radius * 1.3f); x <= centre.X + radius * 1.3f; x++)
            {
                var offset = (new Vector2(x, y) - centre) / new Vector2(radius * 1.3f, radius);
                float cover = Noise.Ramp(1, 0.55f, offset.Length()) * Noise.Ramp(-4, 4, y - foot.Y);
                float light =
                    0.14f + 0.8f * (y - foot.Y) / height + 0.3f * offset.Y + 0.16f * offset.X + 0.2f * across;
                var under = sky[x, y];
                // Over empty sky the puff's light is taken whole, however thin its edge, so the
                // background's 0.6 does not bleed in. Over solid cloud it is mixed by cover: 0.2
                // changes a fifth.
                sky[x, y] = new(
                    MathF.Max(under.R, cover),
                    float.Lerp(under.G, light, cover > 0 ? MathF.Max(cover, 1 - under.R) : 0),
                    0
                );
            }
        }
    }

    static float Streaks(float u, float v)
    {
        // The sine makes two full waves across the picture, so the streaks meet at its sides.
        float level =
            MathF.Sqrt(v) + 0.07f * Noise.Tiled(u, v, 5, 2, seed: 3, down: 2) + 0.03f * float.SinPi(u * 4);
        return 0.5f + (Noise.Tiled(u, level, 6, 5, seed: 11, down: 15) - 0.5f) * 1.7f;
    }

    static Color Sample(Painting picture, Vector2 place)
    {
        // Rounds down, not towards zero, so that a place of -0.25 lies three quarters of the way
        // from -1 to 0.
        var (x, y) = (Maths.Floor(place.X), Maths.Floor(place.Y));
        return Color.Lerp(
            Color.Lerp(picture[x, y], picture[x + 1, y], place.X - x),
            Color.Lerp(picture[x, y + 1], picture[x + 1, y + 1], place.X - x),
            place.Y - y
        );
    }
}
