/*
 * Holds two distances and a set of offsets, view points and directions in public fields for other
 * code to set and read; it computes nothing itself.
 */
namespace Darodo.Developer;

/// <summary>The geometry of a driver's feelers, kept for drawing aids.</summary>
public sealed class AICar_Script : Component
{
    public float frontCollDist = 1;
    public float sideCollDist = 2;
    public Vector3 sideStep;
    public Vector3 stepBehind;
    public Vector3 sidesOffset;
    public Vector3 viewPointFLeft;
    public Vector3 viewPointFRight;
    public Vector3 viewPointRLeft;
    public Vector3 viewPointRRight;
    public Vector3 directionFForward;
    public Vector3 directionFLeft;
    public Vector3 directionFRight;
}
