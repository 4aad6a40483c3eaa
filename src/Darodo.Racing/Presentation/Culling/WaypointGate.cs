namespace Darodo.Racing;

/// <summary>Watches the player pass the nearest waypoint of the main road.</summary>
public abstract class WaypointGate : Component
{
    AIDriverController? aiDriverController;

    /// <summary>None until the gate is bound.</summary>
    protected WaypointClass? controlWP { get; private set; }

    /// <summary>The race's cars must exist.</summary>
    protected void Bind()
    {
        aiDriverController = SceneManager.Instance!.playerCarHandler.aiDriverController;
        controlWP = aiDriverController.GetNearestWPOfMainRoad(Node.Position);
    }

    /// <summary>Whether the player is heading for the waypoint so many steps past the gate's.</summary>
    protected bool PlayerIsAt(int steps) =>
        controlWP != null && aiDriverController!.CompareWPTo(controlWP + steps);
}
