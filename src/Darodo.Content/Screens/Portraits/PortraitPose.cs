using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Darodo.Content;

/// <summary>Turns the parts of a portrait, which are drawn straight from the front, into a three-quarter view.</summary>
static partial class PortraitPose
{
    const float HeadRadius = 72;
    const float ChestRadius = 170;
    const float ShoulderSlope = 0.05f;

    static readonly Vector2 Neck = new(0, 262);

    /// <summary>A moved copy of the part.</summary>
    public static XElement Of(XElement part, Mood mood)
    {
        var posed = new XElement(part);
        bool isBody = part.Attribute("data-body") is not null;
        foreach (var shape in posed.Descendants())
        {
            float depth = (float?)shape.Attribute("data-depth") ?? 0;
            Move(shape, point => isBody ? OnBody(point, mood) : OnHead(point, depth, mood));
        }
        return posed;
    }

    static Vector2 OnHead(Vector2 point, float depth, Mood mood)
    {
        point.X += mood.Turn * (Bulge(point.X, HeadRadius) + depth);
        return Vector2.Transform(point, Matrix3x2.CreateRotation(mood.Tilt * Maths.DegreesToRadians, Neck));
    }

    // The lower edge stays level, for the bust stands on it.
    static Vector2 OnBody(Vector2 point, Mood mood)
    {
        float belowNeck = Maths.Saturate((point.Y - Neck.Y) / 140);
        return point
            + new Vector2(
                1.4f * mood.Turn * Bulge(point.X, ChestRadius) * belowNeck,
                point.X * ShoulderSlope * MathF.Sign(-mood.Tilt) * Maths.Saturate((400 - point.Y) / 70)
            );
    }

    /// <summary>How near the viewer a point of a round form is: 1 in its middle, 0 at its sides.</summary>
    static float Bulge(float x, float radius) => MathF.Max(0, 1 - x * x / (radius * radius));

    static void Move(XElement shape, Func<Vector2, Vector2> move)
    {
        if (shape.Attribute("d") is { } path)
            path.Value = Pair()
                .Replace(
                    path.Value,
                    pair =>
                    {
                        var moved = move(
                            new(float.Parse(pair.Groups[1].Value), float.Parse(pair.Groups[2].Value))
                        );
                        return $"{moved.X:0.#},{moved.Y:0.#}";
                    }
                );
        else if (shape.Attribute("cx") is { } x && shape.Attribute("cy") is { } y)
        {
            var moved = move(new((float)x, (float)y));
            (x.Value, y.Value) = ($"{moved.X:0.#}", $"{moved.Y:0.#}");
        }
    }

    [GeneratedRegex(@"(-?[\d.]+),(-?[\d.]+)")]
    private static partial Regex Pair();
}
