namespace Darodo.Engine;

/// <summary>The layers a node can be on. A mask has bit n set for layer n.</summary>
public static class Layers
{
    /// <summary>Walls and scenery.</summary>
    public const int Default = 0;
    public const int SkippedByRays = 2;
    public const int Interface = 5;
    public const int Opponents = 8;
    public const int Road = 9;
    public const int Player = 10;
    public const int Wheel = 11;
    public const int SmallProps = 12;
    public const int TinyProps = 13;
    public const int DamageableProps = 14;
    public const int Sky = 15;

    /// <summary>What stands for things' images in the road. Only the camera that draws those sees it.</summary>
    public const int Reflected = 16;
    public const int EffectZones = 17;

    /// <summary>Meets the road and the walls, but no cars.</summary>
    public const int PassThrough = 18;

    /// <summary>The computer drivers' feelers, which meet only cars and obstacles.</summary>
    public const int Sensors = 19;

    /// <summary>Gauges and arrows that hang over things without being there: no mirror shows them.</summary>
    public const int Readouts = 20;

    public const int Everything = ~0;

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    public static bool Holds(int mask, int layer) => (mask >> layer & 1) != 0;
}
