/*
 * Draws three logos as SVG text and serves them by name through an atlas. A lookup picks a body,
 * and Svg wraps it in a root element of the given size and parses it. The words in the bodies come
 * from Lettering.Paths, which supplies path markup, while the stroke colour, width and scale are
 * set on the elements around it. Each body carries its own gradients and shapes, whose ids must
 * match the references within that same body. In all three, later elements paint over earlier
 * ones, so the order of the markup matters.
 */
namespace Darodo.Content;

/// <summary>The game's logo and its makers' marks.</summary>
public static class Logos
{
    /// <summary>
    /// Names are matched exactly, case included, and any other name gives null. The sizes set here
    /// must suit the coordinates in the bodies, since nothing scales a body to its picture.
    /// </summary>
    public static Atlas Atlas { get; } =
        new(
            "Logos",
            name =>
                name switch
                {
                    "game" => Svg(1000, 380, Game),
                    "partner" => Svg(1000, 560, Partner),
                    "maker" => Svg(1000, 560, Maker),
                    _ => null,
                }
        );

    /// <summary>
    /// Each word is defined once and then stroked several times, from wide and dark to narrow and
    /// bright, so what stays visible of the wider strokes forms the rim. For the lower word, 42
    /// under 27 leaves 7.5 units a side, or about 9.7 after the scale of 1.29. The bright strokes
    /// are clipped to the same heights as their gradients run, -14 to 114 for the lower word. The
    /// slant moves low points left, by about 82 at y 354, and the shift of 44 keeps the trail's
    /// corner inside, at about x 12.
    /// </summary>
    static string Game =>
        $"""
            <defs>
              <linearGradient id="fire" gradientUnits="userSpaceOnUse" x1="0" y1="-14" x2="0" y2="114"><stop stop-color="#fff6c9"/><stop offset=".46" stop-color="#ffc53a"/><stop offset=".5" stop-color="#e8770b"/><stop offset="1" stop-color="#ffab2b"/></linearGradient>
              <linearGradient id="steel" gradientUnits="userSpaceOnUse" x1="0" y1="-10" x2="0" y2="110"><stop stop-color="#fff"/><stop offset=".5" stop-color="#dcebf8"/><stop offset=".54" stop-color="#8fb0cf"/><stop offset="1" stop-color="#e6f3ff"/></linearGradient>
              <linearGradient id="streak"><stop stop-color="#4fd8f0" stop-opacity="0"/><stop offset="1" stop-color="#4fd8f0"/></linearGradient>
              <linearGradient id="trail"><stop stop-color="#f0503f" stop-opacity="0"/><stop offset=".5" stop-color="#f0503f"/><stop offset="1" stop-color="#ffc53a"/></linearGradient>
              <filter id="haze" x="-10%" y="-50%" width="120%" height="200%"><feGaussianBlur stdDeviation="14"/></filter>
              <clipPath id="small"><path d="M-30-10H1200V110H-30z"/></clipPath>
              <clipPath id="large"><path d="M-30-14H800V114H-30z"/></clipPath>
              <g id="first">{Lettering.Paths("VENDRALUX", 112)}</g>
              <g id="second">{Lettering.Paths("DARODO", 110)}</g>
            </defs>
            <g transform="translate(44 0) skewX(-13)">
              <path d="M40 44h210v11H40zM80 66h170v11H80zM120 88h130v11H120z" fill="url(#streak)"/>
              <g transform="translate(286 42) scale(.62)">
                <use href="#first" stroke="#060b14" stroke-width="38" stroke-linejoin="round"/>
                <use href="#first" stroke="url(#steel)" stroke-width="20" clip-path="url(#small)"/>
              </g>
              <g transform="translate(108 152) scale(1.29)">
                <use href="#second" stroke="#ff6a14" stroke-width="40" opacity=".55" filter="url(#haze)"/>
                <use href="#second" stroke="#060b14" stroke-width="44" transform="translate(4 5)"/>
                <use href="#second" stroke="#060b14" stroke-width="42"/>
                <use href="#second" stroke="#8a3205" stroke-width="28" transform="translate(2 3)"/>
                <use href="#second" stroke="url(#fire)" stroke-width="27" clip-path="url(#large)"/>
              </g>
              <path d="M50 338h730v16H50z" fill="url(#trail)"/>
              <path d="M792 330h18v16h-18zm36 0h18v16h-18zm36 0h18v16h-18zm36 0h18v16h-18zM810 346h18v16h-18zm36 0h18v16h-18zm36 0h18v16h-18zm36 0h18v16h-18z" fill="#fff"/>
            </g>
            """;

    /// <summary>
    /// The same curve is drawn twice, 36 wide in near black and then 12 wide in white, which leaves
    /// a dark edge of 12 units on both sides where it crosses the ring. Stroke widths shrink with
    /// their group's scale: 13 at .74 comes out near 9.6, and 14 at .24 near 3.4, so changing a
    /// scale also changes the weight of the letters.
    /// </summary>
    static string Partner =>
        $"""
            <defs><linearGradient id="ice" x2="1" y2="1"><stop stop-color="#b9f4ff"/><stop offset="1" stop-color="#2673e8"/></linearGradient></defs>
            <g fill="none" stroke="url(#ice)">
              <circle cx="500" cy="180" r="118" stroke-width="40"/>
              <path d="M340 196c-130 76-74 124 180 40s316-184 104-146" stroke="#03070d" stroke-width="36"/>
              <path d="M340 196c-130 76-74 124 180 40s316-184 104-146" stroke="#fff" stroke-width="12"/>
            </g>
            <circle cx="728" cy="128" r="24" fill="#4fd8f0" stroke="#03070d" stroke-width="8"/>
            <g transform="translate(176 384) scale(.74)" stroke="#fff" stroke-width="13">{Lettering.Paths(
                "ORVINTA",
                134
            )}</g>
            <g transform="translate(312 508) scale(.24)" stroke="#4fd8f0" stroke-width="14">{Lettering.Paths(
                "INTERACTIVE",
                150
            )}</g>
            """;

    // A hound's head, striped as the name has it.
    static string Maker =>
        $"""
            <defs><g id="half">
              <path d="M500 92l-52 6-70-88-14 128 18 70 62 64 18 46 38 12z" fill="#f5a41c"/>
              <path d="M388 50l34 56-38 22zM368 152l56 12-52 12zM382 206l58-4-38 26zM500 92h-16l16 92zM462 96l14 50-32-46z" fill="#7a3a08"/>
              <path d="M428 168l46 18 2 18-34-8zM500 272h-26l8 24 18 8z" fill="#03070d"/>
            </g></defs>
            <use href="#half"/><use href="#half" transform="translate(999 0) scale(-1 1)"/>
            <path d="M500 92l52 6 70-88 14 128-18 70-62 64-18 46-38 12z" fill="#000" opacity=".2"/>
            <g transform="translate(226 384) scale(.74)" stroke="#fff" stroke-width="24">{Lettering.Paths(
                "BRINDLE",
                112
            )}</g>
            <g transform="translate(396 508) scale(.24)" stroke="#f5a41c" stroke-width="16">{Lettering.Paths(
                "WORKS",
                200
            )}</g>
            """;

    /// <summary>
    /// The root has no viewBox, so one unit in the body is one unit of the picture, and a smaller
    /// width or height crops the drawing instead of shrinking it. The body goes in unescaped and
    /// must be well-formed markup. The namespace is what marks the elements as SVG.
    /// </summary>
    static SvgPicture Svg(int width, int height, string body) =>
        SvgPicture.Parse(
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>"""
        );
}
