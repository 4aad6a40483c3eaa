namespace Darodo.Engine;

/// <summary>Where a world's sound goes.</summary>
interface ISoundOutput
{
    SoundMixer Mixer { get; }

    /// <summary>A frame of this length has gone by, and the voices are up to date.</summary>
    void Pass(float seconds);

    void Close();
}
