namespace Darodo.Spare;

/// <summary>Carries the settings of a group of flames. It does nothing with them.</summary>
public sealed class NitroFireController : Component
{
    public float FireMinScale,
        FireMaxScale;
    public List<Node> fire = [];
    public float firstTimeToPlay,
        secondTimeToPlay,
        thirdTimeToPlay;
    public List<int> firstFPS = [],
        secondFPS = [],
        thirdFPS = [];
    public int state;
    public float timePlayed;
    public int previousFrame;
}
