namespace Darodo.Content;

/// <summary>A car modelled at one level of detail.</summary>
/// <param name="Body">Everything but the glass and the unpainted Pro kit.</param>
public sealed record Bodywork(Shape Body, Shape Kit, Shape Glass, CarShell Shell)
{
    public Shape Whole => new(Body, Kit, Glass);
}
