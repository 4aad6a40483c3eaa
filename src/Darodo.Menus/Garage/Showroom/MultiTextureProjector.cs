/*
 * Feeds the scanner's projector matrices and colours to the materials gathered in OnCreated.
 * ProjectorHandler raises MotionInProcess every frame, which rewrites the matrices, and
 * MotionFinished at the end of a sweep, which also sets the wear tint again. Without a rig there
 * are no projectors, and the component keeps its own colours.
 */
namespace Darodo.Menus;

/// <summary>Writes the scanner's views and colours into every material on and below its node.</summary>
public sealed class MultiTextureProjector : Component
{
    public Color colorA;
    public Color colorB;
    public Color stripeColor;

    List<Material> materials = [];
    List<ProjectorController> projectors = [];

    public void Project()
    {
        foreach (var material in materials)
        foreach (var projector in projectors)
            material.Set(projector.nameToBind, projector.ProjectionMatrix());
    }

    public void SetStripeColor() => Paint("_StripeColor", stripeColor);

    public void SetEdgeColor() => Paint("_TintColorA", colorA);

    /// <summary>
    /// Scale is held to 0..1: 0 gives colorA, 1 gives colorB, and 0.25 a quarter of the way
    /// between. ResetColors passes 1 when there is no current car.
    /// </summary>
    public void SetColor(float scale) =>
        Paint("_TintColorB", Color.Lerp(colorA, colorB, Maths.Saturate(scale)));

    public void ResetColors()
    {
        Project();
        SetColor(UserSettings.Instance.getCurrentCar()?.GetWearoutQuality() ?? 1);
    }

    protected override void OnCreated()
    {
        materials = Node.GetAllBelow<Renderer>(includeInactive: true).ConvertAll(renderer => renderer.Material);
        if (ProjectorHandler.Instance is { } rig)
        {
            projectors = rig.GetProjectors();
            colorA = rig.colorA;
            colorB = rig.colorB;
            stripeColor = rig.stripeColor;
            // Puts the rig at rest before ResetColors below writes the first matrices.
            rig.ResetPosition();
        }
        ProjectorHandler.MotionInProcess += Project;
        ProjectorHandler.MotionFinished += ResetColors;
        SetStripeColor();
        SetEdgeColor();
        ResetColors();
    }

    protected override void OnDestroyed()
    {
        // The events are static and outlive this component, so its handlers must be taken off.
        ProjectorHandler.MotionInProcess -= Project;
        ProjectorHandler.MotionFinished -= ResetColors;
    }

    void Paint(string name, Color color) => materials.ForEach(material => material.SetIfDeclared(name, color));
}
