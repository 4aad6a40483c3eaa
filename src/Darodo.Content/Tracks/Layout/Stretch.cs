namespace Darodo.Content;

/// <summary>A part of the lap, in metres from the lap line in the direct direction. It may begin below zero.</summary>
public readonly record struct Stretch(float From, float To)
{
    public float Length => To - From;
    public float Middle => (From + To) / 2;

    public bool Holds(float distance) => distance >= From && distance <= To;

    public Stretch Grown(float margin) => new(From - margin, To + margin);

    /// <summary>Evenly spread distances about <paramref name="spacing"/> apart, both ends included.</summary>
    public float[] Every(float spacing)
    {
        float from = From;
        float length = Length;
        int steps = Math.Max(1, Maths.Round(Length / spacing));
        return [.. Enumerable.Range(0, steps + 1).Select(i => from + length * i / steps)];
    }

    /// <summary>Equal parts, each about so long.</summary>
    public IEnumerable<Stretch> Cut(float length)
    {
        float[] cuts = Every(length);
        return cuts.Zip(cuts.Skip(1), (from, to) => new Stretch(from, to));
    }
}
