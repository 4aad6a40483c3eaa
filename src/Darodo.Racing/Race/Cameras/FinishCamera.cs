namespace Darodo.Racing;

/// <summary>Hands the rig from the chase camera to the orbit round the player's car when the race ends.</summary>
public sealed class FinishCamera : Component
{
    public CameraFinishOrbit orbit = null!;

    protected override void OnEnabled() => ModeManager.SceneStuffEnd += StartOrbit;

    protected override void OnDisabled() => ModeManager.SceneStuffEnd -= StartOrbit;

    void StartOrbit()
    {
        // A hunt leaves the player at the wheel, who then needs to see the road.
        if (SceneManager.Instance!.playerCarHandler.aiDriverController.isPlayer)
            return;
        var chase = Node.Require<CamSmoothFollow>();
        chase.Enabled = false;
        orbit.target = chase.Target;
        orbit.Enabled = true;
    }
}
