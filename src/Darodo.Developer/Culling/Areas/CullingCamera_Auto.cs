/*
 * Keeps one verdict for each automatic area and turns them into the enabled state of renderers.
 * OnFrame finds the areas around the camera and, when they differ from the last ones, merges their
 * rules into the verdicts and starts RecalculateCulling. That routine may last several frames, and
 * calculatingCulling keeps OnFrame from touching the verdicts until it ends.
 */
namespace Darodo.Developer;

/// <summary>Works out which areas' renderers are drawn, each time the camera comes into another set of areas.</summary>
public sealed class CullingCamera_Auto : AreaCullingCamera
{
    const float LeastMove = 0.05f;

    public CullingCameraOption_OutsideAllAreas_Auto outsideAllAreas;

    List<CullingAreaSettings_Auto> currentCameraSettingsForAllAreas = [];
    List<CullingArea_Auto> lastAreaList = [];
    List<CullingArea_Auto> containing = [];
    Vector3 lastPos;
    bool calculatingCulling;

    public static bool SameAreaList(List<CullingArea_Auto> first, List<CullingArea_Auto> second) =>
        first.SequenceEqual(second);

    public static void SetRendererSetting(
        List<Renderer> renderers,
        Dictionary<Renderer, bool> settings,
        bool value
    )
    {
        // A later call overwrites an earlier one: a renderer shared by two areas, set to false and
        // then to true, ends up shown.
        foreach (var renderer in renderers)
            settings[renderer] = value;
    }

    public void EnableGroupsFromCollider(CullingArea_Auto area)
    {
        // A rule for an area that has no verdict here is passed over.
        foreach (var rule in area.areaList)
            if (currentCameraSettingsForAllAreas.Find(verdict => verdict.script == rule.script) is { } verdict)
                verdict.cullingOptions = Stronger(verdict.cullingOptions, rule.cullingOptions);
    }

    /// <summary>Goes through the verdicts from weakest to strongest, so a shared renderer obeys the strongest.</summary>
    public IEnumerable<Wait> RecalculateCulling(bool weAreInAtLeastOneArea)
    {
        calculatingCulling = true;
        // The cast goes by number, so both enums must list the same options in the same order.
        var outside = (CullingCameraOption_OutsideAllAreas)outsideAllAreas;
        bool showAll = !weAreInAtLeastOneArea && ShowsAll(outside);
        Dictionary<Renderer, bool> settings = [];
        foreach (var verdict in currentCameraSettingsForAllAreas.OrderBy(verdict => verdict.cullingOptions))
        {
            bool show = showAll || verdict.cullingOptions == CullingOptions_Auto.Show;
            var output = new MyCustomIENumeratorOutput();
            yield return Wait.For(
                StartRoutine(
                    show ? verdict.script.GetShowRenderers(output) : verdict.script.GetHideRenderers(output)
                )
            );
            // The output holds no list if the area could not be set up; its renderers are then
            // left as they are.
            if (output.GetOutput() is List<Renderer> renderers)
                SetRendererSetting(renderers, settings, show);
        }
        // Applied in one go after the waits, so a shared renderer does not flicker between
        // verdicts. It may have been destroyed meanwhile, hence IfAlive.
        foreach (var (renderer, show) in settings)
            renderer.IfAlive()?.Enabled = show;
        if (!weAreInAtLeastOneArea)
            ReportOutside(outside);
        calculatingCulling = false;
    }

    protected override void OnCreated()
    {
        if (!disableCullingForTest)
            currentCameraSettingsForAllAreas = Find.All<CullingArea_Auto>()
                .ConvertAll(area => new CullingAreaSettings_Auto { script = area });
    }

    protected override void OnFrame()
    {
        // lastPos stays put during a recalculation, so a move made in that time is still noticed
        // afterwards.
        if (disableCullingForTest || calculatingCulling || Vector3.Distance(Node.Position, lastPos) < LeastMove)
            return;
        lastPos = Node.Position;
        containing.Clear();
        foreach (var verdict in currentCameraSettingsForAllAreas)
        {
            // Stronger can only raise a verdict, so each must start again from the bottom.
            verdict.cullingOptions = CullingOptions_Auto._;
            if (verdict.script.Contains(lastPos))
                containing.Add(verdict.script);
        }
        // Both lists were filled in the order of the verdicts, so comparing them in sequence
        // compares them as sets.
        if (SameAreaList(containing, lastAreaList))
            return;
        (lastAreaList, containing) = (containing, lastAreaList);
        lastAreaList.ForEach(EnableGroupsFromCollider);
        StartRoutine(RecalculateCulling(lastAreaList.Count > 0));
    }
}
