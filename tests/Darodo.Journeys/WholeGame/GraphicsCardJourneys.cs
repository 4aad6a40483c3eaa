namespace Darodo.Journeys;

/// <summary>Nearly every player has a graphics card, which is given a richer picture than software is.</summary>
public sealed class GraphicsCardJourneys : Journey
{
    /// <summary>The software driver under a name by which the game takes it for a card.</summary>
    static readonly (string, string)[] PretendCard =
    [
        ("force_gl_renderer", "Pretend Card"),
        ("MESA_EXTENSION_OVERRIDE", "-GL_EXT_texture_filter_anisotropic"), // which takes software seconds a frame
    ];

    [Fact]
    public void A_graphics_card_draws_the_garage_and_a_race_without_a_fault() =>
        Play(
            static game =>
            {
                using var window = SdlWindow.OpenOffScreen(640, 360);
                Assert.True(window.Device.IsPolished);
                game.OpenMenu(TestProfile.MidCampaign);
                Draw(game, window, frames: 20);

                var setup = new RaceSetup { Track = 1, Level = 28 };
                LoadingManager.LoadThroughLoader(setup.Select());
                game.UntilGo();
                Autopilot.Engage();
                Draw(game, window, frames: 90);
            },
            environment: PretendCard
        );

    static void Draw(Playtester game, SdlWindow window, int frames)
    {
        RenderWorld.Current.Device = window.Device;
        for (int i = 0; i < frames; i++)
            game.World.RunFrame(1 / 30f);
        RenderWorld.Current.Device = null;
    }
}
