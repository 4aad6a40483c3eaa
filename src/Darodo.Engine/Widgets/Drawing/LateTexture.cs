using System.Diagnostics;

namespace Darodo.Engine;

/// <summary>A texture that takes long to make. Asked for bit by bit, it holds no frame up for long.</summary>
/// <param name="prepare">Begins on what can be done on spare processors.</param>
public sealed class LateTexture(Func<Texture> make, Func<Task>? prepare = null)
{
    static (int Frame, TimeSpan Spent) effort; // on all of them together

    Task? preparation;
    Texture? texture;

    bool IsDone => texture is { Undeveloped: null };

    /// <summary>Does a little, or waits for what has been begun. True once the texture is ready.</summary>
    public bool Advance()
    {
        if (preparation is null)
        {
            preparation = prepare?.Invoke() ?? Task.CompletedTask;
            return false; // the first frame of a screen has enough to do
        }
        if (effort.Frame != Clock.Frame)
            effort = (Clock.Frame, TimeSpan.Zero);
        if (IsDone || !preparation.IsCompleted || effort.Spent > GraphicsDevice.LongestStep)
            return IsDone;
        long began = Stopwatch.GetTimestamp();
        if (texture is null)
            texture = make();
        else
            Snapshot.Develop(texture);
        effort.Spent += Stopwatch.GetElapsedTime(began);
        return false; // whoever waits for it has work of their own to do with it
    }

    /// <summary>Does all that is left to do.</summary>
    public Texture Finish() => texture ??= make();
}
