namespace Darodo.Racing;

/// <summary>A description of the light that falls on the cars.</summary>
public class LightController : Component
{
    /// <summary>What <see cref="ReDefine"/> multiplies the authored values by.</summary>
    public const float DiffuseGain = 2.5f,
        AmbientGain = 2;

    public float diffuseIntensity;
    public Color diffuseColor;
    public Color ambientColor;
    public Vector3 lightDir;
    public Color specularColor;
    public float specularStrength;
    public float specularShininess;
    public bool openAirGlobal;

    float totalDistance;
    int clorCount;

    public void ReDefine()
    {
        diffuseIntensity *= DiffuseGain;
        Utils.RGBToHSV(ambientColor, out float hue, out float saturation, out float value);
        ambientColor = Utils.HSVToRGB(hue, saturation, AmbientGain * value);
    }

    /// <summary>Becomes a copy, and the first term of a mean in which it weighs <paramref name="distance"/>.</summary>
    public void Clone(LightController source, float distance)
    {
        Mix(0, source, 1);
        lightDir = source.lightDir.Unit();
        openAirGlobal = source.openAirGlobal;
        clorCount = 1;
        totalDistance = distance;
    }

    /// <summary>Moves towards the other light, and past it for a ratio above 1.</summary>
    public void Add(LightController other, float ratio)
    {
        Mix(1 - ratio, other, ratio);
        lightDir = (lightDir.Unit() * (1 - ratio) + other.lightDir.Unit() * ratio).Unit();
    }

    /// <summary>Adds a term to the mean that <see cref="Lerp"/> completes.</summary>
    public void AccumulateColor(LightController other, float distance)
    {
        // While nothing has any weight there is no mean, and the first light stands.
        if (totalDistance + distance == 0)
            return;
        Mix(clorCount == 1 ? totalDistance : 1, other, distance);
        lightDir = (lightDir + other.lightDir.Unit()).Unit();
        clorCount++;
        totalDistance += distance;
    }

    public void Lerp()
    {
        if (clorCount > 1)
            Mix(1 / totalDistance, this, 0);
    }

    void Mix(float own, LightController other, float theirs)
    {
        diffuseIntensity = diffuseIntensity * own + other.diffuseIntensity * theirs;
        diffuseColor = diffuseColor * own + other.diffuseColor * theirs;
        ambientColor = ambientColor * own + other.ambientColor * theirs;
        specularColor = specularColor * own + other.specularColor * theirs;
        specularStrength = specularStrength * own + other.specularStrength * theirs;
        specularShininess = specularShininess * own + other.specularShininess * theirs;
    }
}
