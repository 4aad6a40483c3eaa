namespace Darodo.Engine;

/// <summary>Tells a <see cref="Flow"/> how to treat this child.</summary>
public sealed class FlowItem : Component
{
    /// <summary>Shares the room that is left along the flow.</summary>
    public bool Grows { get; set; }

    /// <summary>Takes the full size across the flow.</summary>
    public bool Stretches { get; set; }

    /// <summary>The scale that the child is given room for. Its real scale is not used, as tweens change that.</summary>
    public float Scale { get; set; } = 1;
}
