namespace Darodo.Engine;

/// <summary>Fades a node's widget, and with it everything below. A node without a widget is given a plain one.</summary>
public sealed class AlphaTween : ValueTween<float>
{
    public AlphaTween() => To = 1;

    /// <summary>Deactivates the node when a play ends at alpha 0.</summary>
    public bool DeactivatesAtZero { get; set; }

    public override float Value
    {
        get => Target.Alpha;
        set => Target.Alpha = value;
    }

    Widget Target => field ??= Node.Get<Widget>() ?? Node.Add(new Widget { Size = Vector2.Zero });

    protected override float Blend(float factor) => float.Lerp(From, To, factor);

    protected override void OnRest()
    {
        if (DeactivatesAtZero && Value == 0)
            Node.Active = false;
    }
}
