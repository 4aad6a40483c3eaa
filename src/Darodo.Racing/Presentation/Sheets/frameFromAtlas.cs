namespace Darodo.Racing;

/// <summary>Picks a billboard's picture. It writes the shared material, so boards that share one change together.</summary>
public sealed class frameFromAtlas : Component
{
    public int _rows = 1;
    public int _columns = 1;
    public int _frameSelected;
    public bool _random;
    public bool _loop;
    public float _delayFrames = 10; // seconds

    public Vector2 _offsetAtlas { get; private set; }

    /// <param name="frame">Counted as a <see cref="SpriteSheet"/> does.</param>
    public void setFrame(int frame)
    {
        if (Node.Get<Renderer>()?.SharedMaterial is not { } material)
            return;
        SpriteSheet.ShowFrame(material, _columns, _rows, frame);
        _offsetAtlas = material.TextureOffset;
    }

    protected override void OnCreated()
    {
        setFrame(_random ? RandomFrame() : _frameSelected);
        if (_loop)
            StartRoutine(Cycle());
    }

    IEnumerable<Wait> Cycle()
    {
        while (true)
        {
            yield return Wait.Seconds(_delayFrames);
            setFrame(RandomFrame());
        }
    }

    int RandomFrame() => Rng.Int(1, _rows * _columns);
}
