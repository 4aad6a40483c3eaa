namespace Darodo.Racing;

/// <summary>A sign in a bend, whose arrow turns round when the track is raced in reverse.</summary>
public sealed class TurnArrowFixDirection : Component
{
    static readonly List<TurnArrowFixDirection> arrows = [];

    public Material turnArrowDirect = null!;
    public Material turnArrowReverse = null!;

    public static void DirectArrows(bool direct)
    {
        foreach (var sign in arrows)
            sign.Init(direct);
    }

    public void Init(bool direct) =>
        Node.Require<Renderer>().SharedMaterial = direct ? turnArrowDirect : turnArrowReverse;

    protected override void OnCreated() => arrows.Add(this);

    // Signs go only with their scene, all together.
    protected override void OnDestroyed() => arrows.Clear();
}
