namespace Darodo.Fixture;

/// <summary>Has the game give up on a file that is held after a moment, for as long as this lasts.</summary>
public sealed class Impatience : IDisposable
{
    readonly TimeSpan usual = HeldFiles.LongestWait;

    public Impatience() => HeldFiles.LongestWait = TimeSpan.FromMilliseconds(100);

    public void Dispose() => HeldFiles.LongestWait = usual;
}
