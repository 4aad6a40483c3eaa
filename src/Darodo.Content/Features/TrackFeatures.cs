namespace Darodo.Content;

/// <summary>What a race adds to a track and its camera to make them change as one drives: light, air and signs.</summary>
public static class TrackFeatures
{
    public static void AddTo(RaceScene scene)
    {
        scene.Sky.Add(new SkyboxFollowsPlayer());
        AtmosphereZones.Build(scene);
        TurnSigns.Build(scene.Track, scene.Root);
    }

    public static void AddToCamera(Node rig, Node lens) =>
        rig.With(
            new CullingDistances(),
            new WeatherController
            {
                snow = new(Weather.Snow),
                rain = new(Weather.Rain),
                speedParticles = Weather.AddStreaks(lens),
            }
        );
}
