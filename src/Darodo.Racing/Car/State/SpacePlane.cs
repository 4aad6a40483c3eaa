/*
 * Stores the offset as minus the normal's dot product with the point, so one four-part dot product
 * gives the signed distance, true to scale only for a unit normal.
 */
namespace Darodo.Racing;

/// <summary>A plane, as its normal and its offset.</summary>
public struct SpacePlane
{
    public Vector4 plane;

    public SpacePlane(Vector3 point, Vector3 normal) => DefinePlane(point, normal);

    public void DefinePlane(Vector3 point, Vector3 normal) =>
        plane = new Vector4(normal, -Vector3.Dot(normal, point));

    public readonly float SignedDisance(Vector3 position) => Vector4.Dot(plane, new Vector4(position, 1));
}
