namespace Darodo.Menus;

/// <summary>Leaves smoothing on and notes the fuel left when the game quits.</summary>
public sealed class DoThingsOnAppQuit : Component
{
    internal static void Finish(bool smoothEdges)
    {
        if (smoothEdges)
            Quality.Current.Samples = 4;
        SignedSettings.Set("fuelCellsLeftOnExit", Fuel2.Amount);
    }

    protected override void OnAppQuit() => Finish(smoothEdges: true);
}
