namespace Darodo.Game.Tests;

public class HomeFolderTests
{
    [Fact]
    public void Each_server_has_a_folder_of_its_own_which_does_not_show_a_password()
    {
        string[] servers =
        [
            "https://a.example",
            "https://me:pass@a.example:8443/",
            "https://a.example/b/c",
            "https://a.example/b-c",
        ];
        string[] homes = [.. servers.Select(server => LaunchOptions.HomeFor(new(server)))];

        Assert.Equal(servers.Length, homes.Distinct().Count());
        Assert.All(homes, home => Assert.StartsWith(LaunchOptions.HomeFor(null), home));
        Assert.DoesNotContain(homes, home => home.Contains("pass") || home == LaunchOptions.HomeFor(null));
        Assert.Equal(homes[0], LaunchOptions.HomeFor(new(servers[0] + "/")));
    }
}
