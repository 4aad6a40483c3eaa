namespace Darodo.Developer;

/// <summary>Destroys its node a while after it is first enabled.</summary>
public sealed class VanishInTime : Component
{
    public float armTime = 5;

    protected override void OnStart() => Node.Destroy(armTime);
}
