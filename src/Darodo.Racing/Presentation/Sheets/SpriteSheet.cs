namespace Darodo.Racing;

/// <summary>Plays a flip-book from a grid of frames, counted along the rows from the top left. It rests while unseen.</summary>
public sealed partial class SpriteSheet : Component
{
    public enum TypeAnimation
    {
        Once,
        Loop,

        /// <summary>Destroys the root of its tree at the end: never put one under a car.</summary>
        OnceAutodistruct,
    }

    public int uvTileX = 24;
    public int uvTileY = 1;
    public float framesPerSecond = 10;
    public bool isAnimate;
    public TypeAnimation _typeAnimation = TypeAnimation.Loop;
    public int limitFirstFrame;
    public int limitLastFrame; // not itself shown

    Renderer renderer = null!;
    int frame;
    float secondsPlayed;

    public void PlayOnce()
    {
        frame = 0;
        secondsPlayed = 0;
        isAnimate = true;
    }

    /// <summary>Has a material show one cell of its texture.</summary>
    public static void ShowFrame(Material material, int columns, int rows, int frame)
    {
        var cell = new Vector2(1f / columns, 1f / rows);
        material.TextureScale = cell;
        material.TextureOffset = cell * new Vector2(frame % columns, rows - 1 - frame / columns);
    }

    public void PauseAnimation(bool b) => isAnimate = b;

    protected override void OnCreated()
    {
        if (limitFirstFrame == 0 && limitLastFrame == 0)
            limitLastFrame = uvTileX * uvTileY;
        renderer = Node.Require<Renderer>();
        renderer.VisibilityChanged += PauseAnimation;
    }

    protected override void OnDestroyed() => renderer.VisibilityChanged -= PauseAnimation;

    protected override void OnFrame()
    {
        bool loops = _typeAnimation == TypeAnimation.Loop;
        if (!loops && frame >= limitLastFrame - 1)
        {
            isAnimate = false;
            if (_typeAnimation == TypeAnimation.OnceAutodistruct)
                Node.Root.Destroy();
        }
        if (!isAnimate)
            return;

        secondsPlayed += Clock.Delta;
        int played = (int)(secondsPlayed * framesPerSecond);
        int span = limitLastFrame - limitFirstFrame;
        if (span > 0)
            played = loops ? played % span : Math.Min(played, span - 1);
        Show(frame = limitFirstFrame + played);
    }

    void Show(int id) => ShowFrame(renderer.Material, uvTileX, uvTileY, id);
}
