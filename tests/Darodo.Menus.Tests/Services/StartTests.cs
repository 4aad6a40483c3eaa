namespace Darodo.Menus.Tests.Services;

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
    public void The_game_starts_only_with_every_shipped_file_whole()
    {
        string[] files = Directory.GetFiles(ShippedFolder.location);
        foreach (string file in files)
            File.Copy(file, PathOf(Path.GetFileName(file)), overwrite: true);
        ShippedFolder.location = Home;
        ShippedFolder.RequireAll();

        foreach (string file in files)
        {
            string copy = PathOf(Path.GetFileName(file));
            byte[] whole = File.ReadAllBytes(file);
            foreach (
                byte[]? harmed in new[] { null, [], whole[..(whole.Length * 2 / 3)], new byte[whole.Length] }
            )
            {
                File.Delete(copy);
                if (harmed is not null)
                    File.WriteAllBytes(copy, harmed);
                var failure = Assert.Throws<StartFailure>(ShippedFolder.RequireAll);
                Assert.Contains(Path.GetFileName(file), failure.Message);
                Assert.Contains("copy or unpack the whole game again", failure.Message);
            }
            File.WriteAllBytes(copy, whole);
        }
        ShippedFolder.RequireAll();
    }

    [Fact]
    public void The_game_starts_only_with_libraries_of_one_build()
    {
        foreach (string pattern in new[] { "*.dll", "Darodo.runtimeconfig.json", "builds.txt" })
        foreach (string file in Directory.GetFiles(AppContext.BaseDirectory, pattern))
            File.Copy(file, PathOf(Path.GetFileName(file)));
        Assert.Contains("--home", Help());

        foreach (var part in new[] { typeof(World), typeof(SceneManager) }) // the executable itself names only the first's
        {
            string library = PathOf(part.Module.Name);
            byte[] whole = File.ReadAllBytes(library);
            byte[] otherBuild = [.. whole];
            otherBuild[whole.AsSpan().IndexOf(part.Module.ModuleVersionId.ToByteArray())] ^= 1;
            foreach (byte[]? harmed in new[] { null, [], whole[..(whole.Length * 2 / 3)], otherBuild })
            {
                File.Delete(library);
                if (harmed is not null)
                    File.WriteAllBytes(library, harmed);
                string message = Assert.Throws<PlaytestFailure>(Help).Message;
                Assert.Contains("copy or unpack the whole game again", message);
                Assert.Contains(part.Assembly.GetName().Name!, message);
            }
            File.WriteAllBytes(library, whole);
        }

        string Help() => Subprocess.Run(PathOf("Darodo.dll"), ["--help"], TimeSpan.FromMinutes(1));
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
