namespace Darodo.Spare;

/// <summary>Gives a widget the alpha of a tween elsewhere.</summary>
public sealed class SyncAlpha : Component
{
    public AlphaTween source = null!;
    public Widget target = null!;

    protected override void OnFrame() => target.Alpha = source.Value;
}
