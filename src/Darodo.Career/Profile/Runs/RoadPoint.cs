namespace Darodo.Career;

/// <summary>One sample of a recorded run.</summary>
public record struct RoadPoint
{
    public float distance; // metres from the start, laps included
    public float speed; // km/h
    public float deviation; // metres to the right of the road's line
}
