namespace Darodo.Racing;

/// <summary>The black plane in front of the race camera, behind which the start's shots change.</summary>
public sealed class BlackWall : Component
{
    const string Tint = "_TintColor";
    const int AboveEverything = 4000;

    public float duration = 0.2f;

    Material material = null!;
    Color color;
    float rate; // of the alpha, per second

    /// <summary>The screen has become black.</summary>
    public event Action? bwUnfaded;

    /// <summary>The screen has become clear.</summary>
    public event Action? bwFaded;

    public void Fade(float? seconds = null) => rate = -1 / (seconds ?? duration);

    public void Unfade(float? seconds = null)
    {
        Node.Active = true;
        rate = 1 / (seconds ?? duration);
    }

    protected override void OnCreated()
    {
        material = Node.Require<Renderer>().Material;
        material.Queue = AboveEverything;
        color = material.GetColor(Tint);
    }

    protected override void OnFrame()
    {
        if (rate == 0)
            return;
        color = color.WithAlpha(Maths.Saturate(color.A + rate * Clock.Delta));
        material.Set(Tint, color);

        if (rate < 0 && color.A <= 0)
        {
            rate = 0;
            Node.Active = false;
            bwFaded?.Invoke();
        }
        else if (rate > 0 && color.A >= 1)
        {
            rate = 0;
            bwUnfaded?.Invoke();
        }
    }
}
