/*
 * Keeps a pool of labels under its node and animates them each frame. Add either raises the newest
 * entry's number or has Show start an entry, reusing an inactive label before making one. OnFrame
 * walks the entries from newest to oldest, so each can be kept above the one after it in time, and
 * deactivates those whose flight is over.
 */
namespace Darodo.Engine;

/// <summary>Short texts that pop up at a node, rise and fade, each pushing the earlier ones up. Numbers added in quick succession are summed.</summary>
public sealed class FloatingText : Component
{
    const float SummingSeconds = 0.25f;
    const float RiseSpeed = 130;
    const float LineSpacing = 0.85f;
    const float FlightSeconds = 1.1f;

    static readonly Curve Fade = Curve.Lines((0, 1), (0.6f, 1), (FlightSeconds, 0));
    static readonly Curve Pop = Curve.Lines((0, 0.6f), (0.07f, 1.35f), (0.2f, 1));

    readonly List<Entry> entries = []; // newest first
    Entry? newest;

    public Font Font { get; set; } = Font.Heading;
    public int FontSize { get; set; } = 64;
    public float Outline { get; set; } = 4;

    /// <summary>Shows a number, rounded and with its sign. It stands still for <paramref name="stay"/> seconds before it rises.</summary>
    public void Add(float number, Color color, float stay = 0)
    {
        // The product is positive only for equal signs, so gains and losses stay apart and a zero
        // is not summed. Summing leaves the age, colour and stay as they were.
        bool sums = newest is { Age: < SummingSeconds } && newest.Number * number > 0;
        var entry = sums ? newest! : Show(color, stay);
        entry.Number += number;
        // The unrounded sum is kept: 0.4 and 0.4 show as +1.
        entry.Label.Text = Maths.Round(entry.Number).ToString("+0;-0;0");
    }

    protected override void OnFrame()
    {
        float lowestFree = 0;
        foreach (var entry in entries)
        {
            if (!entry.Label.Node.Active)
                continue;
            entry.Age += Clock.Delta;
            // Flight stays 0 during the stay, which delays rise and fade; the pop follows age and
            // plays at once.
            float flight = MathF.Max(entry.Age - entry.Stay, 0);
            entry.Label.Alpha = Fade.At(flight);
            // At font size 64 a line takes 54.4, so an entry that has risen only 26 is lifted to
            // 54.4 above a new one.
            float height = MathF.Max(RiseSpeed * flight, lowestFree);
            lowestFree = height + FontSize * LineSpacing;
            entry.Label.Node.LocalPosition = Direction.Up * height;
            entry.Label.Node.LocalScale = new(Pop.At(entry.Age));
            entry.Label.Node.Active = flight < FlightSeconds;
        }
    }

    Entry Show(Color color, float stay)
    {
        // Font, size and outline are set only on creation; a reused label keeps its old ones.
        newest =
            entries.Find(static entry => !entry.Label.Node.Active)
            ?? new(
                Node.AddChild("Text")
                    .Add(
                        new Label
                        {
                            Font = Font,
                            FontSize = FontSize,
                            Outline = Outline,
                        }
                    )
            );
        // Moving a reused entry to the front keeps the order that OnFrame relies on.
        entries.Remove(newest);
        entries.Insert(0, newest);
        newest.Age = 0;
        newest.Stay = stay;
        newest.Number = 0;
        newest.Label.Color = color;
        newest.Label.Node.LocalPosition = default;
        newest.Label.Node.Active = true;
        return newest;
    }

    sealed class Entry(Label label)
    {
        public Label Label => label;
        public float Age { get; set; }
        public float Stay { get; set; }
        public float Number { get; set; }
    }
}
