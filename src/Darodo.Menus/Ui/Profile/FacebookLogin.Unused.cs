/*
 * The login and logout methods here have empty bodies, so calling them changes nothing.
 */
namespace Darodo.Menus;

public sealed partial class FacebookLogin
{
    public void FBLogin() { }

    public void FBLogout() { }

    public void FacebookCloudLogin() { }
}
