namespace Darodo.Game;

/// <summary>A description of the light that falls on the cars.</summary>
public class LightController : Component
{
    // TODO: copying and blending.
    public float diffuseIntensity;
    public Color diffuseColor;
    public Color ambientColor;
    public Vector3 lightDir;
    public Color specularColor;
    public float specularStrength;
    public float specularShininess;
    public bool openAirGlobal;
}
