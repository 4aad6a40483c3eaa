namespace Darodo.Content;

/// <summary>Gives back what was pushed a fixed number of samples ago.</summary>
class DelayLine(int length)
{
    readonly float[] ring = new float[length];
    int head;

    public float Oldest => ring[head];

    public void Push(float value)
    {
        // Feedback would otherwise decay into denormal numbers, which are very slow.
        ring[head] = MathF.Abs(value) < 1e-12f ? 0 : value;
        if (++head == ring.Length)
            head = 0;
    }
}
