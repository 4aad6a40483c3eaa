namespace Darodo.Game;

/// <summary>Keeps the buttons of a sign-in that is not offered out of sight.</summary>
public sealed class FacebookLogin : Component
{
    public Node? butFbLogin;
    public Node? butFbLogout;

    public void FBLogin() { }

    public void FBLogout() { }

    public void FacebookCloudLogin() { }

    protected override void OnCreated()
    {
        butFbLogin?.Active = false;
        butFbLogout?.Active = false;
    }
}
