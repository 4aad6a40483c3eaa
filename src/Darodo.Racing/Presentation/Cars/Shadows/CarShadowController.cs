namespace Darodo.Racing;

/// <summary>Drapes a soft shadow over the road under a race car, feeling for the road with a few rays.</summary>
public sealed class CarShadowController : Component
{
    /// <summary>Each value is its number of rays.</summary>
    public enum Preset
    {
        one = 1,
        three = 3,
        four = 4,
        nine = 9,
        sixteen = 16,
    }

    const float raycasterOffset = 0.2f;
    const float castDistance = 20;
    const float shadowFadeFrom = 1,
        shadowFadeTo = 5;
    const float shadowFadeMaxSizeFactor = 2;
    const float OffsetBeforeStart = 0.01f;
    const float Missed = -1000;

    static readonly Preset[] OpponentPresets = [Preset.one, Preset.three, Preset.four, Preset.nine];

    static Preset maxAiPreset,
        maxPlayerPreset;
    static bool isClassInited;
    static Vector3 playerPos;

    /// <summary>Four rows of four vertices.</summary>
    public Mesh mesh = null!;
    public Material mat = null!;

    /// <summary>Metres across and along the car.</summary>
    public Vector2 shadowScale = Vector2.One;
    public float verticalOffset = 0.01f;
    public float lenghtwiseOffset;

    readonly float[] raycastResult = new float[(int)Preset.sixteen];
    DrawnMesh shadow = null!;
    bool isPlayer;
    float initialVertOffset;
    float shadowCullDist;
    float shadowStepDist;

    public Preset currPreset { get; private set; }

    public bool IsShadowCulled
    {
        get;
        set => shadow.Enabled = !(field = value);
    }

    /// <summary>The number of distance bands: one for each opponent preset up to the densest allowed.</summary>
    static int aiPresetSwitchStepsCount => Array.IndexOf(OpponentPresets, maxAiPreset) + 1;

    /// <summary>Sets the densest sampling for opponents and for the player. Only the first call counts.</summary>
    public static void InitClass(Preset maxAiPreset, Preset maxPlayerPreset)
    {
        if (!isClassInited)
        {
            CarShadowController.maxAiPreset = maxAiPreset;
            CarShadowController.maxPlayerPreset = maxPlayerPreset;
            isClassInited = true;
        }
    }

    public void ResetVerticalOffset() => verticalOffset = initialVertOffset;

    protected override void OnCreated()
    {
        var node = Node.AddChild("Shadow");
        node.LocalEuler = new(90, 0, 0);
        shadow = node.Add(new DrawnMesh(mesh, mat.Clone()));
        initialVertOffset = verticalOffset;
        verticalOffset = OffsetBeforeStart;
    }

    protected override void OnStart()
    {
        InitClass(Preset.nine, Preset.sixteen);
        isPlayer = Node.Tag == Tags.Player;
        currPreset = isPlayer ? maxPlayerPreset : maxAiPreset;
        shadow.Node.LocalPosition = new(0, 0, lenghtwiseOffset);
        Fade(0);
        float reach = Node.Get<optimizeMethodB_v2>()?.distance ?? 200;
        shadowCullDist = reach - 5;
        shadowStepDist = reach / aiPresetSwitchStepsCount;
    }

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Drape;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Drape;

    void Drape()
    {
        if (IsShadowCulled)
            return;
        if (isPlayer)
            playerPos = Node.Position;
        else if (!ChooseOpponentPreset())
            return;
        var pattern = ShadowRays.Of(currPreset);
        var heights = raycastResult.AsSpan(0, pattern.rayN);
        float heightAboveRoad = CastRays(pattern, heights);
        if (heightAboveRoad >= 0)
            Fade(Maths.Unlerp(shadowFadeFrom, shadowFadeTo, heightAboveRoad));
        shadow.SharedMaterial!.Set("_heightArr", pattern.Grid(heights));
    }

    /// <summary>Fewer rays in each farther band; false beyond the last.</summary>
    bool ChooseOpponentPreset()
    {
        float distance = Vector3.Distance(Node.Position, playerPos);
        if (distance > shadowCullDist)
            return false;
        if (aiPresetSwitchStepsCount > 1)
            currPreset = OpponentPresets[aiPresetSwitchStepsCount - 1 - (int)(distance / shadowStepDist)];
        return true;
    }

    /// <returns>The car's height above the road; negative when the central ray finds none.</returns>
    float CastRays(ShadowRays pattern, Span<float> heights)
    {
        float highest = Missed;
        float central = 0;
        for (int i = 0; i < heights.Length; i++)
        {
            var start = shadow.Node.PointToWorld(new(pattern.Start(i), -raycasterOffset));
            bool found = Physics.CastRay(start, Direction.Down, out var hit, castDistance, 1 << Layers.Road);
            heights[i] = found ? hit.Point.Y + verticalOffset : Missed;
            highest = MathF.Max(highest, heights[i]);
            if (found && i == pattern.centralRayIndex)
                central = hit.Distance;
        }
        heights.Replace(Missed, highest);
        return central - raycasterOffset;
    }

    void Fade(float share)
    {
        shadow.SharedMaterial!.Set("_TranspDnc", share);
        // Flat only: the rays start along z, and scaling that would lift them and the measured height.
        shadow.Node.LocalScale = new(shadowScale * Maths.Lerp(1, shadowFadeMaxSizeFactor, share), 1);
    }
}
