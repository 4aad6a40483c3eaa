namespace Darodo.Racing;

/// <summary>Fills the sprite of its node from a component of the player's car.</summary>
public abstract class PlayerBar<T>(string noCarError) : Component
    where T : Component
{
    /// <summary>The share of a bar's picture that lies outside its scale.</summary>
    protected const float Blank = 0.178f;

    /// <summary>A second sprite that trails the first.</summary>
    public Sprite? progressEffect;

    Sprite progress = null!;
    T? source;

    protected abstract float Fill(T source);

    protected override void OnStart()
    {
        progress = Node.Require<Sprite>();
        var car = SceneManager.Instance?.PlayerCar;
        if (car is null)
            TqDebug.LogError(noCarError);
        source = car?.Get<T>();
        if (source is null)
            Destroy();
    }

    protected override void OnFrame()
    {
        if (source is null)
            return;
        float fill = progress.FillAmount = Fill(source);
        progressEffect?.FillAmount =
            MathF.Abs(progressEffect.FillAmount - fill) > 0.005f
                ? Maths.Lerp(progressEffect.FillAmount, fill, 2 * Clock.Delta)
                : fill;
    }
}
