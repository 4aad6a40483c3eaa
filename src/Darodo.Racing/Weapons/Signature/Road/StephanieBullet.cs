/*
 * The launcher fills in the fields, calls SetOrientirs and then sets isActive. Each frame the
 * runner moves along its heading, turns to the next point when the distance run says it is due,
 * and is held at _groundHeight over the road. Once myRange is covered, Explode raises the wall to
 * one side and removes the runner.
 */
namespace Darodo.Racing;

/// <summary>Runs along the middle of the road, and raises a wall to one side where its range ends.</summary>
public sealed partial class StephanieBullet : Component
{
    const float WallOffset = 6;
    const float GroundSearch = 10;

    public bool isActive;
    public Template theWallPrefab = null!;
    public string? riseSoundName;
    public float wallLifeTime = 10;
    public bool isRightWall;
    public float myRange;
    public float mySpeed;
    public float _groundHeight = 1;
    public int _layerMaskForFixedHeight = Hits.RoadMask;
    public int ownerCar = -1;

    List<Vector3> orientir = [];
    float myDist;
    float compareDistance; // the distance run at which the next point is due
    int indx;

    /// <summary>
    /// The runner must already be in its starting place, as the first distance is measured from
    /// there. With no points it keeps its heading and runs straight on.
    /// </summary>
    public void SetOrientirs(List<Vector3> points)
    {
        orientir = points;
        indx = 0;
        compareDistance = 0;
        if (points.Count > 0)
            HeadFor(points[0]);
    }

    public bool ChekExplodeTime() => myDist >= myRange;

    public void Explode(Node at)
    {
        isActive = false;
        // The side is seen from the runner's heading, not from the launching car's.
        var place = at.Position + at.Right * (isRightWall ? WallOffset : -WallOffset);
        // Six metres aside, a banked road is at another height.
        if (Hits.FindRoad(place + Direction.Up * 2, GroundSearch, out var road))
            place = road.Point + Direction.Up * _groundHeight;
        // If no road was found there, the wall stands at the runner's own height.
        var wall = theWallPrefab.Instantiate(place, at.Rotation).Require<ExplosionClass>();
        wall.SendCarOwnerID(ownerCar);
        wall.DestroyMe(wallLifeTime);
        if (riseSoundName is not null)
            CombatSound.PlayAt(riseSoundName, place);
        Node.Destroy();
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        Node.Move(Direction.Forward * mySpeed * Clock.Delta);
        myDist += mySpeed * Clock.Delta;
        if (ChekExplodeTime())
            Explode(Node);
        // After the last point the heading is kept until the range is used up.
        if (myDist > compareDistance && indx + 1 < orientir.Count)
            HeadFor(orientir[++indx]);
        Hits.CheckHeightRaycas(Node, _groundHeight, GroundSearch, _layerMaskForFixedHeight);
    }

    /// <summary>
    /// Adds the way to the point to the distance at which the next turn is due: a first point 10 m
    /// off makes it 10, and one 12 m further makes it 22.
    /// </summary>
    void HeadFor(Vector3 point)
    {
        // Raised to the runner's own height, so that it does not tip towards the ground.
        point += Direction.Up * _groundHeight;
        compareDistance += Vector3.Distance(Node.Position, point);
        Node.Face(point);
    }
}
