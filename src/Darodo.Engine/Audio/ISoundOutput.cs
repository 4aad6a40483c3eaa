namespace Darodo.Engine;

/// <summary>Where a world's sound goes.</summary>
interface ISoundOutput
{
    /// <summary>None while nothing can be heard. In a new one, what is playing goes on.</summary>
    SoundMixer? Mixer { get; }

    /// <summary>A frame of this length has gone by, and the voices are up to date.</summary>
    void Pass(float seconds);

    void Close();
}
