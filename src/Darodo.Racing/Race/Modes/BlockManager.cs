namespace Darodo.Racing;

/// <summary>A lap race in which the event may take the brakes away.</summary>
public sealed class BlockManager : LapRules
{
    public override void Init()
    {
        base.Init();
        guicontrollers.instance?.bBrakesActive = eventInfo.breaksAreOn;
    }
}
