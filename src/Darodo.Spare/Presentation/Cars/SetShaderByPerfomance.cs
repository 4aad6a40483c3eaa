namespace Darodo.Spare;

/// <summary>Marks a model whose shaders could follow the quality level. It does nothing by itself.</summary>
public sealed class SetShaderByPerfomance : Component;
