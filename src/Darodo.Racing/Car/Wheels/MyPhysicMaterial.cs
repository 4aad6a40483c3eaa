namespace Darodo.Racing;

/// <summary>How tyres behave on one kind of ground.</summary>
public sealed class MyPhysicMaterial
{
    public SurfaceMaterial? physicMaterial;
    public float grip = 1;
    public float rollingFriction = 0.018f;
    public float staticFriction = 1;
    public bool isSkidSmoke = true;
    public bool isSkidMark = true;

    /// <summary>Sticks to the tyre: a wheel that has touched it keeps these values for good.</summary>
    public bool isDirty;

    /// <summary>What a rolling tyre throws up, and the colour of its smoke. It is clear on a hard road, where smoke is white.</summary>
    public Color dust;
    public KCCarDynamics.SurfaceType surfaceType;
}
