namespace Darodo.Menus;

/// <summary>Keeps the buttons of a sign-in that is not offered out of sight.</summary>
public sealed partial class FacebookLogin : Component
{
    public Node? butFbLogin;
    public Node? butFbLogout;

    protected override void OnCreated()
    {
        butFbLogin?.Active = false;
        butFbLogout?.Active = false;
    }
}
