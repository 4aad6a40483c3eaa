namespace Darodo.Racing;

/// <summary>The meshes of one rim model. In the garage both are the same.</summary>
public readonly record struct WheelSet(int id, Mesh? lod1, Mesh? lod2);
