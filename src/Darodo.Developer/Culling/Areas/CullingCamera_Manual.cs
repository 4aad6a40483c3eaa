/*
 * Gathers the areas and groups once, when created, and judges them afresh each time its camera is
 * about to cull. Cull resets the verdicts, lets each area around the camera raise them, and then
 * passes every group a yes or no through Request.
 */
namespace Darodo.Developer;

/// <summary>Before each frame, shows the groups that the areas around the camera ask for and hides the rest.</summary>
public sealed class CullingCamera_Manual : AreaCullingCamera
{
    public CullingCameraOption_OutsideAllAreas outsideAllAreas;

    List<CullingArea_Manual> cullingAreas = [];
    List<CullingAreaGroupSettings> allCullingGroups = [];

    public void EnableGroupsFromCollider(CullingArea_Manual area)
    {
        // Rules from several areas add up: a group gets the strongest option that any area around
        // the camera gives it.
        foreach (var rule in area.groupsList)
        foreach (var verdict in allCullingGroups)
            if (verdict.script == rule.script)
                verdict.cullingOptions = Stronger(verdict.cullingOptions, rule.cullingOptions);
    }

    protected override void OnCreated()
    {
        if (disableCullingForTest)
        {
            TqDebug.LogWarning("Culling has been disabled!");
            return;
        }
        cullingAreas = Find.All<CullingArea_Manual>();
        allCullingGroups = Find.All<CullingGroup_Manual>()
            .ConvertAll(group => new CullingAreaGroupSettings { script = group });
    }

    protected override void OnEnabled() => Node.Require<Camera>().BeforeCulling += Cull;

    /// <summary>
    /// The camera may already be gone here, so unlike in OnEnabled it is not required.
    /// </summary>
    protected override void OnDisabled() => Node.Get<Camera>()?.BeforeCulling -= Cull;

    void Cull()
    {
        if (disableCullingForTest)
            return;
        // Without this reset, a group once shown would stay shown after the camera left the area.
        foreach (var verdict in allCullingGroups)
            verdict.cullingOptions = CullingOptions._;
        bool isOutside = true;
        foreach (var area in cullingAreas)
        {
            if (!area.Contains(Node.Position))
                continue;
            EnableGroupsFromCollider(area);
            isOutside = false;
        }
        // Outside the areas the groups share one answer, from outsideAllAreas. Inside, any verdict
        // other than Show hides the group.
        foreach (var verdict in allCullingGroups)
            verdict.script.Request(
                isOutside ? ShowsAll(outsideAllAreas) : verdict.cullingOptions == CullingOptions.Show
            );
        if (isOutside)
            ReportOutside(outsideAllAreas);
    }
}
