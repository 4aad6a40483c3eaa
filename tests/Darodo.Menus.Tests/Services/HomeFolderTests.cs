namespace Darodo.Menus.Tests.Services;

public class HomeFolderTests
{
    [Theory]
    [InlineData("")]
    [InlineData("chosen")]
    public void Each_server_has_a_folder_of_its_own_which_does_not_show_a_password(string chosen)
    {
        string[] servers =
        [
            "https://a.example",
            "https://me:pass@a.example:8443/",
            "https://a.example/b/c",
            "https://a.example/b-c",
        ];
        string[] homes = [.. servers.Select(HomeOf)];
        string ownHome = HomeOf(null);

        Assert.Equal(servers.Length, homes.Distinct().Count());
        Assert.All(homes, home => Assert.StartsWith(ownHome, home));
        Assert.DoesNotContain(homes, home => home.Contains("pass") || home == ownHome);
        Assert.Equal(homes[0], HomeOf(servers[0] + "/"));

        string HomeOf(string? server)
        {
            string home = "";
            LaunchOptions.Run(
                server is null ? ["--home", chosen] : ["--home", chosen, "--server", server],
                (options, _) =>
                {
                    home = options.World.Home;
                    return 0;
                }
            );
            return home;
        }
    }
}
