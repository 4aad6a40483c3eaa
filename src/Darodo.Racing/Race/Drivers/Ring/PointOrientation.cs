namespace Darodo.Racing;

/// <summary>An upright border across the road, which knows the side that cars come from.</summary>
public struct PointOrientation
{
    readonly float sDistance;
    SpacePlane borderPlane;

    /// <param name="comparePoint">Any point on the side not yet passed.</param>
    public PointOrientation(Vector3 comparePoint, Vector3 planePoint, Vector3 planeNormVector)
    {
        FindBorderLine(planePoint, planeNormVector.Flat().Unit());
        sDistance = SignedDisance(comparePoint);
    }

    public void FindBorderLine(Vector3 point, Vector3 normalVector) =>
        borderPlane.DefinePlane(point, normalVector);

    public readonly float SignedDisance(Vector3 pos) => borderPlane.SignedDisance(pos);

    public readonly bool CheckIfCooriented(Vector3 position) =>
        (sDistance >= 0) == (SignedDisance(position) >= 0);
}
