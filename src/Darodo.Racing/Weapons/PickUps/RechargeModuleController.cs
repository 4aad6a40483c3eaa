namespace Darodo.Racing;

/// <summary>Starts the track's recharge pads; in a time trial they all give nitro.</summary>
public sealed class RechargeModuleController : PickUpManager<RechargeModuleController>
{
    protected override void OnStart()
    {
        foreach (var pad in Node.GetAllBelow<RechargeModule>())
        {
            if (IsTimeTrial)
                pad.moduleType = ModuleType.Nitro;
            pad.Init();
        }
    }
}
