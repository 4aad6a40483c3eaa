namespace Darodo.Career;

/// <summary>The finish of a car's body paint.</summary>
public enum ColorPreset
{
    None,
    Matte,
    Chameleon,
    Glossy,
    Metallic,
}
