namespace Darodo.Content;

/// <summary>A repeatable run of choices. It leaves the game's random source alone, so scenery never changes a race.</summary>
sealed class Dice(int seed)
{
    int rolls;

    public float Between(float min, float max) => float.Lerp(min, max, Noise.Hash(rolls++, seed: seed));

    /// <summary>Both ends included.</summary>
    public int Whole(int min, int max) => (int)Between(min, max + 1);

    public bool Chance(float share) => Between(0, 1) < share;

    public T Pick<T>(params IReadOnlyList<T> choices) => choices[Whole(0, choices.Count - 1)];

    public Vector3 InBall() => new Vector3(Between(-1, 1), Between(-1, 1), Between(-1, 1)).Limited(1);
}
