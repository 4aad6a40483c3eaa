/*
 * Creates one screen-sized texture, makes it the camera's target and hands it with its size to
 * screenMat. Redirect runs on creation and on each resume.
 */
namespace Darodo.Spare;

/// <summary>In the reduced-size mode, makes its camera draw onto the virtual screen.</summary>
public sealed class SetTargetRendText : Component
{
    public Material screenMat = null!;

    Texture? rendText;

    protected override void OnCreated() => Redirect();

    protected override void OnAppPause(bool paused)
    {
        if (!paused)
            Redirect();
    }

    void Redirect()
    {
        // Once the texture exists, later resumes change nothing.
        if (!GlobalClass.useRT || rendText != null)
            return;
        rendText = Texture.RenderTarget(GlobalClass.ScreenWidth, GlobalClass.ScreenHeight);
        Node.Require<Camera>().Target = rendText;
        screenMat.Set("_TexSize", new Vector2(rendText.Width, rendText.Height)).Texture = rendText;
    }
}
