namespace Darodo.Content;

/// <summary>An expression: the brows and mouths that it swaps, what it adds, and how the head is held.</summary>
/// <param name="Turn">How far the middle of the face moves to the right, in the drawing's units.</param>
/// <param name="Tilt">Degrees, clockwise.</param>
sealed record Mood(float Turn, float Tilt, params (string Usual, string Instead)[] Swaps)
{
    public static readonly Mood Usual = new(11, -3);

    public static readonly Mood Fierce = new(
        14,
        5,
        ("stern calm wry", "furious"),
        ("arched", "slanted"),
        ("grim smirk", "snarl"),
        ("lips", "sly")
    );

    public static readonly Mood Beaten = new(
        8,
        -8,
        ("stern calm wry", "worried sooty"),
        ("arched", "raised sooty"),
        ("grim smirk grin", "frown"),
        ("lips sly smile", "pout")
    );

    public static readonly Mood Glad = new(
        9,
        -5,
        ("stern", "calm"),
        ("grim smirk", "grin"),
        ("lips sly", "smile")
    );

    public string[] PartsOf(Face face) =>
        [.. face.Parts.Split(' ').SelectMany(part => Swapped(part).Split(' '))];

    string Swapped(string part) =>
        Swaps.FirstOrDefault(swap => swap.Usual.Split(' ').Contains(part)).Instead ?? part;
}
