namespace Darodo.Engine;

/// <summary>A texture that takes long to make. Asked for bit by bit, it holds no frame up for long.</summary>
/// <param name="prepare">Begins on what can be done on spare processors.</param>
public sealed class LateTexture(Func<Texture> make, Func<Task>? prepare = null)
{
    Task? preparation;
    Texture? texture;

    /// <summary>Does a little, or waits for what has been begun. True once the texture is ready.</summary>
    public bool Advance()
    {
        preparation ??= prepare?.Invoke() ?? Task.CompletedTask;
        return preparation.IsCompleted && Snapshot.Develop(texture ??= make());
    }

    /// <summary>Does all that is left to do.</summary>
    public Texture Finish() => texture ??= make();
}
