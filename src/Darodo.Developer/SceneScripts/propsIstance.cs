namespace Darodo.Developer;

/// <summary>Stands a copy of a prop on each of its children, turned at random.</summary>
public sealed class propsIstance : Component
{
    public Template prop = null!;
    public Vector3 _randomAngle; // degrees, at most
    public bool isInScene;

    protected override void OnStart()
    {
        if (isInScene)
            return;
        isInScene = true;
        foreach (var marker in Node.Children)
        {
            var copy = prop.Instantiate(marker.Position, marker.Rotation, marker);
            copy.Euler += new Vector3(
                Rng.Float(0, _randomAngle.X),
                Rng.Float(0, _randomAngle.Y),
                Rng.Float(0, _randomAngle.Z)
            );
        }
    }
}
