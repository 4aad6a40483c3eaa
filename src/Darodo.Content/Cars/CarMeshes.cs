namespace Darodo.Content;

/// <summary>A car at one level of detail. Where kit or glass is missing, the body includes it.</summary>
public sealed record CarMeshes(Mesh Body, Mesh? Kit, Mesh? Glass);
