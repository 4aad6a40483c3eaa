namespace Darodo.Engine;

/// <summary>Makes stereo sound on demand. Read past its clip's end, it goes on from the start.</summary>
public interface ISoundStream
{
    /// <summary>Overwrites <paramref name="stereo"/> with the next frames, left sample first.</summary>
    void Read(Span<float> stereo);
}
