namespace Darodo.Spare;

/// <summary>Marks the model of a rotary gun.</summary>
public sealed class Gatling_gun : Component;
