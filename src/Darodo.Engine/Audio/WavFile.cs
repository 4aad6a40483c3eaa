/*
 * Writes the header and then the samples in a single pass, which works because the span's length
 * gives the data size beforehand.
 */
namespace Darodo.Engine;

/// <summary>Writes sound as 16-bit PCM WAV.</summary>
public static class WavFile
{
    public static void Write(string path, ReadOnlySpan<float> interleaved, int channels)
    {
        const short Pcm = 1;
        int dataBytes = interleaved.Length * sizeof(short);
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write("RIFF"u8);
        // Counts the 44 header bytes less the 8 of the tag and this field.
        writer.Write(36 + dataBytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(Pcm);
        writer.Write((short)channels);
        writer.Write(SoundClip.SampleRate);
        writer.Write(SoundClip.SampleRate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(dataBytes);
        // Clamping keeps a sample of 1.2 from overflowing; 1 becomes 32767 and -1 becomes -32767.
        foreach (float sample in interleaved)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
