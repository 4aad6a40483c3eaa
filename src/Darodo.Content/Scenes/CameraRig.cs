/*
 * Builds the node tree of the race camera: an outer rig that carries the moving behaviours and an
 * inner lens with the camera, the listener and the effects. Most of the movers start disabled,
 * leaving StartCamera and FinishCamera enabled from the outset. The lens also carries a black
 * plane, which StartCamera receives.
 */
namespace Darodo.Content;

/// <summary>The race camera: a rig that the start's shots, the chase and the finish orbit move in turn.</summary>
public static class CameraRig
{
    /// <summary>
    /// Shared by the camera and the black wall, so the wall stays just beyond the near plane when
    /// this changes.
    /// </summary>
    const float Near = 0.3f;

    public static Node Build(Track track)
    {
        var rig = new Node("MainGameCamera");
        var lens = new Node("Main Camera", rig) { Tag = Camera.MainTag }.With(
            new Camera
            {
                Near = Near,
                FieldOfView = 60,
                Bloom = 0.6f,
                SeenLayers = ~Layers.Mask(Layers.Interface, Layers.Reflected),
            },
            new SoundListener(),
            new CameraEffects(),
            new DynamicCulligMask()
        );
        // Kept in a variable because FinishCamera must refer to the very orbit that sits on the
        // rig.
        var orbit = new CameraFinishOrbit { Enabled = false, vDist = 0.1f };
        rig.With(
            new StartCamera { blackWallPlane = AddBlackWall(lens) },
            new PreStartCamera { Enabled = false },
            new StartCameraBoost { Enabled = false },
            new StartCamera3 { Enabled = false },
            new StartCamera2 { Enabled = false },
            new StartCamera1 { Enabled = false },
            new CameraControl { Enabled = false },
            new CamSmoothFollow { Enabled = false },
            orbit,
            new FinishCamera { orbit = orbit }
        );

        RaceScreens.AddFlash(lens);

        TrackFeatures.AddToCamera(rig, lens);

        return rig;
    }

    static BlackWall AddBlackWall(Node lens)
    {
        var black = new Material(Shader.AlphaBlended).Set("_TintColor", Color.Black).Set("_Fog", 0f);
        var plane = Shapes.Grid(1, 1, (u, v) => new(4 * u - 2, 4 * v - 2, 0)).ToMesh("Black wall");
        // At 0.315 the plane escapes clipping by the near plane at 0.3, yet covers nearly
        // everything else. Being 4 wide and high, it far exceeds the view at that distance.
        var wall = lens.AddChild("Black wall", Direction.Forward * Near * 1.05f);
        wall.Add(new DrawnMesh(plane, black));
        return wall.Add<BlackWall>();
    }
}
