using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Darodo.Content;

/// <summary>Puts a <see cref="Face"/> together as SVG, and lights it.</summary>
static partial class PortraitPainter
{
    const string PartsFile = "Art/Portraits/parts.svg";

    static readonly Lazy<XElement[]> Parts = new(ReadParts);

    /// <summary>Head and shoulders on a clear background.</summary>
    public static Picture Bust(Face face) => Svg(face, "-200 0 400 400", Figure(face));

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
              {Figure(face)}
            </g>
            """
        );

    static string Figure(Face face)
    {
        string[] wanted = face.Parts.Split(' ');
        var parts = Parts
            .Value.Where(part => part.Attribute("class")!.Value.Split(' ').Intersect(wanted).Any())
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
        return ColourName().Replace(figure, name => ColourOf(face, name.Groups[1].Value));
    }

    static string ColourOf(Face face, string name) =>
        name switch
        {
            "skin" => Hex(face.Skin),
            "hair" => Hex(face.Hair),
            "brow" => Hex(face.Hair, 0.55f),
            "cloth" => Hex(face.Cloth),
            "trim" => Hex(face.Trim),
            "hat" => Hex(face.Hat),
            "eye" => Hex(face.Eye),
            "lip" => Hex(face.Lip),
            "glow" => Hex(face.Glow),
            _ => throw new InvalidDataException($"{PartsFile} uses the unknown colour \"{name}\"."),
        };

    // The light is the figure's outline less a shifted copy of it: a wide shadow down the right side, and a bright rim on that.
    static Picture Svg(Face face, string view, string body) =>
        SvgPicture.Parse(
            $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="{view}">
              <linearGradient id="lens" x2="0" y2="1"><stop stop-color="#0b0f17"/><stop offset=".45" stop-color="{Hex(
                face.Glow,
                0.25f
            )}"/><stop offset="1" stop-color="{Hex(face.Glow)}"/></linearGradient>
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

    static string Hex(int rgb, float brightness = 1) =>
        $"#{(int)((rgb >> 16) * brightness):x2}{(int)((rgb >> 8 & 255) * brightness):x2}{(int)((rgb & 255) * brightness):x2}";

    static XElement[] ReadParts()
    {
        XElement[] parts = [.. XElement.Parse(ContentFiles.All.ReadText(PartsFile)).Elements()];
        foreach (
            XElement half in parts
                .Where(part => part.Attribute("data-mirror") is not null)
                .Descendants()
                .ToList()
        )
            Mirror(half);
        return parts;
    }

    // Both halves go into one path, or a seam would show between them.
    static void Mirror(XElement shape)
    {
        if (shape.Attribute("d") is { } path)
            path.Value += " " + PairStart().Replace(path.Value, "-$0");
        else if (shape.Attribute("cx") is { } centre)
        {
            shape.AddAfterSelf(new XElement(shape));
            centre.Value = "-" + centre.Value;
        }
    }

    [GeneratedRegex(@"[\d.]+,")]
    private static partial Regex PairStart();

    [GeneratedRegex(@"var\(--(\w+)\)")]
    private static partial Regex ColourName();
}
