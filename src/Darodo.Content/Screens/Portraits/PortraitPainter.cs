/*
 * Turns a Face and a Mood into an SVG picture. Bust and Tile both call Figure, which selects the
 * parts by their words, has PortraitPose turn them and fills in the colours; Svg then wraps the
 * result with the gradients and the light filter that it refers to. The parts are read and
 * mirrored once, on first use, and shared by all portraits after that, so drawing works on posed
 * copies.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Darodo.Content;

/// <summary>Puts a <see cref="Face"/> together as SVG, and lights it.</summary>
static partial class PortraitPainter
{
    const string PartsFile = "Art/Portraits/parts.svg";

    /// <summary>
    /// These elements are shared and must stay as ReadParts left them. PortraitPose.Of copies a
    /// part before moving it.
    /// </summary>
    static readonly Lazy<XElement[]> Parts = new(ReadParts);

    /// <summary>Head and shoulders on a clear background.</summary>
    public static Picture Bust(Face face, Mood mood) => Svg(face, "-200 0 400 400", Figure(face, mood));

    /// <summary>The head from closer, on a tile in the face's own light.</summary>
    public static Picture Tile(Face face) =>
        Svg(
            face,
            "-165 10 330 330",
            $"""
            <radialGradient id="ground" cy=".45" r=".75"><stop stop-color="{Hex(
                face.Glow,
                0.7f
            )}"/><stop offset="1" stop-color="{Hex(face.Glow, 0.12f)}"/></radialGradient>
            <clipPath id="tile"><path d="M-133 10H165V308L133 340H-165V42z"/></clipPath>
            <g clip-path="url(#tile)">
              <path d="M-165 10H165V340H-165z" fill="url(#ground)"/>
              <path d="M-90 0h60l-130 350h-60zM150 0h24L44 350H20zM190 0h60L120 350H60z" fill="#fff" opacity=".07"/>
              <g transform="translate(0 -26) scale(1.14)">{Figure(face, Mood.Usual)}</g>
            </g>
            """
        );

    /// <summary>
    /// A part is drawn if at least one of its classes is wanted. The parts keep the order of the
    /// file, so the file decides what covers what, not the order of words in the Face.
    /// </summary>
    static string Figure(Face face, Mood mood)
    {
        string[] wanted = mood.PartsOf(face);
        // Each top-level element of the file needs a class attribute, or this throws. The list is
        // used twice below, and ToList keeps the posing from being done twice.
        var parts = Parts
            .Value.Where(part => part.Attribute("class")!.Value.Split(' ').Intersect(wanted).Any())
            .Select(part => PortraitPose.Of(part, mood))
            .ToList();
        // Clips and opacity are lost under a filter, so the light is worked out from a second copy of the unclipped parts.
        string figure = $"""
            <g stroke="#0b0f17" stroke-width="2.6" stroke-linejoin="round" stroke-linecap="round">
              {string.Concat(parts)}
              <g filter="url(#light)">{string.Concat(
                parts.Where(part => part.Attribute("clip-path") is null)
            )}</g>
            </g>
            """;
        // Done last, on the finished text, so that both copies of the parts are coloured. For
        // instance, var(--skin) becomes url(#skin), while var(--eye) becomes the face's eye
        // colour.
        return ColourName().Replace(figure, name => ColourOf(face, name.Groups[1].Value));
    }

    /// <summary>
    /// The first four names refer to gradients that Svg defines through Lit, so their ids must
    /// match. Brows have no colour of their own and use darkened hair. An unknown name throws,
    /// which brings a misspelt colour in the parts file to light.
    /// </summary>
    static string ColourOf(Face face, string name) =>
        name switch
        {
            "skin" or "hair" or "cloth" or "hat" => $"url(#{name})",
            "brow" => Hex(face.Hair, 0.55f),

            "trim" => Hex(face.Trim),

            "eye" => Hex(face.Eye),
            "lip" => Hex(face.Lip),
            "glow" => Hex(face.Glow),
            _ => throw new InvalidDataException($"{PartsFile} uses the unknown colour \"{name}\"."),
        };

    // The light is the figure's outline less a shifted copy of it: a wide shadow down the right side, and a bright rim on that.
    static SvgPicture Svg(Face face, string view, string body) =>
        SvgPicture.Parse(
            $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="{view}">
              <linearGradient id="lens" x2="0" y2="1"><stop stop-color="#0b0f17"/><stop offset=".45" stop-color="{Hex(
                face.Glow,
                0.25f
            )}"/><stop offset="1" stop-color="{Hex(face.Glow)}"/></linearGradient>
              {Lit("skin", face.Skin, y: 150, reach: 190)}
              {Lit("hair", face.Hair, y: 70, reach: 280)}
              {Lit("hat", face.Hat, y: 60, reach: 260)}
              {Lit("cloth", face.Cloth, y: 280, reach: 290)}
              {Smudge("blush", "#e0485a", 0.3f)}
              {Smudge("soot", "#14101c", 0.55f)}
              <filter id="light" filterUnits="userSpaceOnUse" x="-240" y="-20" width="480" height="460" color-interpolation-filters="sRGB">
                <feOffset in="SourceAlpha" dx="-30" dy="0" result="far"/>
                <feOffset in="SourceAlpha" dx="-5" dy="1.5" result="near"/>
                <feFlood flood-color="#0c0a24" flood-opacity=".3"/><feComposite in2="far" operator="out" result="shade"/>
                <feFlood flood-color="{Hex(
                face.Glow
            )}" flood-opacity=".9"/><feComposite in2="near" operator="out"/><feComposite in2="shade"/>
                <feComposite in2="SourceAlpha" operator="in"/>
              </filter>
              {body}
            </svg>
            """
        );

    /// <summary>A colour under a warm lamp on the left, which falls off into a cool shade.</summary>
    static string Lit(string name, int rgb, int y, int reach) =>
        $"""
            <radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="-30" cy="{y}" r="{reach}">
              <stop stop-color="{Mix(rgb, 0xfff0d8, 0.2f)}"/><stop offset=".35" stop-color="{Hex(
                rgb
            )}"/><stop offset="1" stop-color="{Mix(rgb, 0x2a1030, 0.5f)}"/>
            </radialGradient>
            """;

    /// <summary>
    /// The colour stays the same while the opacity falls to 0, so the edge melts away. Without
    /// gradientUnits the gradient fits itself to each shape it fills, unlike those of Lit, which
    /// lie at a fixed place in the drawing.
    /// </summary>
    static string Smudge(string name, string colour, float strength) =>
        $"""<radialGradient id="{name}"><stop stop-color="{colour}" stop-opacity="{strength}"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>""";

    /// <summary>
    /// A share of 0 gives the first colour and 1 the other.
    /// </summary>
    static string Mix(int rgb, int other, float share) =>
        Color.Lerp(Color.Hex(rgb), Color.Hex(other), share).ToSvg();

    /// <summary>
    /// Darkens by starting from black: a brightness of 0.55 lies 55% of the way to the full colour,
    /// and the result is still opaque.
    /// </summary>
    static string Hex(int rgb, float brightness = 1) => Mix(0, rgb, brightness);

    /// <summary>
    /// Mirroring comes before any posing, because a turned head is no longer symmetrical.
    /// </summary>
    static XElement[] ReadParts()
    {
        XElement[] parts = [.. XElement.Parse(ContentFiles.All.ReadText(PartsFile)).Elements()];
        // ToList takes a snapshot first: Mirror adds elements to the tree that is being walked,
        // and these copies must not be mirrored again.
        foreach (
            var half in parts.Where(part => part.Attribute("data-mirror") is not null).Descendants().ToList()
        )
            Mirror(half);
        return parts;
    }

    // Both halves go into one path, or a seam would show between them.
    static void Mirror(XElement shape)
    {
        // "M10,20L30,40" gains " M-10,20L-30,40". The sign is simply put in front of each number
        // that a comma follows, so a mirrored path needs x,y pairs with no minus on x.
        if (shape.Attribute("d") is { } path)
            path.Value += " " + PairStart().Replace(path.Value, "-$0");
        else if (shape.Attribute("cx") is { } centre)
        {
            // The copy is made before the sign changes, so it stays on the right while the first
            // shape moves to the left.
            shape.AddAfterSelf(new XElement(shape));
            centre.Value = "-" + centre.Value;
        }
    }

    /// <summary>
    /// Finds the x of a pair by the comma after it. The y is left alone, since a letter or a space
    /// follows it.
    /// </summary>
    [GeneratedRegex(@"[\d.]+,")]
    private static partial Regex PairStart();

    [GeneratedRegex(@"var\(--(\w+)\)")]
    private static partial Regex ColourName();
}
