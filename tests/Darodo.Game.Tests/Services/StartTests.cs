namespace Darodo.Game.Tests;

public class StartTests : GameTest
{
    [Theory]
    [InlineData("--colour")]
    [InlineData("--size", "12")]
    [InlineData("--server", "http://elsewhere.example")]
    public void Options_that_make_no_sense_are_a_failure_to_start(params string[] arguments)
    {
        var failure = Assert.Throws<StartFailure>(() => LaunchOptions.Run(arguments, (_, _) => 0));
        Assert.Contains(arguments[0], failure.Message);
    }

    [Fact]
    public void A_copy_of_the_game_without_one_of_its_tables_does_not_start()
    {
        ShippedFolder.RequireAll();
        foreach (string file in Directory.GetFiles(ShippedFolder.location))
            File.Copy(file, PathOf(Path.GetFileName(file)), overwrite: true);
        File.Delete(PathOf("weapons2.json"));
        ShippedFolder.location = Home;

        Assert.Contains("weapons2.json", Assert.Throws<StartFailure>(ShippedFolder.RequireAll).Message);
    }

    [Fact]
    public async Task The_window_comes_back_as_it_was_even_if_its_file_is_held_for_a_moment()
    {
        var left = new WindowPlace(800, 600, IsFullScreen: true);
        left.Save(Home);
        var held = File.Open(PathOf("window.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var release = Task.Run(async () =>
        {
            await Task.Delay(100);
            held.Dispose();
        });

        Assert.Equal(left, WindowPlace.Load(Home));
        await release;
    }
}
