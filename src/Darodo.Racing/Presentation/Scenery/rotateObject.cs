namespace Darodo.Racing;

/// <summary>Spins its node about its own axes.</summary>
public sealed class rotateObject : Component
{
    public Vector3 _rotation; // degrees a second

    /// <summary>Rests while its renderer is off.</summary>
    public bool checkIfPresentMaterial = true;

    protected override void OnFrame()
    {
        if (!checkIfPresentMaterial || Node.Get<Renderer>() is { Enabled: true })
            Node.Turn(_rotation * Clock.Delta);
    }
}
