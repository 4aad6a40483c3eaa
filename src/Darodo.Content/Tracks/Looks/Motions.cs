namespace Darodo.Content;

/// <summary>What keeps a part of the scenery moving. It is made anew for each race, and told the part's place so that neighbours are out of step.</summary>
delegate Component[] Motion(Vector3 place);

static class Motions
{
    /// <summary>Round and round, in degrees a second about the part's own axes.</summary>
    public static Motion Spin(float x = 0, float y = 0, float z = 0) =>
        _ => [new rotateObject { _rotation = new(x, y, z) }];

    /// <summary>To and fro about the upright axis, so many degrees to either side.</summary>
    public static Motion Swing(float degrees, float seconds) =>
        Repeat(
            new MotionClip("Swing").Turn(
                "",
                (0, default),
                (seconds / 4, new(0, degrees, 0)),
                (seconds * 3 / 4, new(0, -degrees, 0)),
                (seconds, default)
            )
        );

    /// <summary>To and fro across, so many metres to either side.</summary>
    public static Motion Shuttle(float metres, float seconds) =>
        Repeat(
            new MotionClip("Shuttle").Move(
                "",
                (0, default),
                (seconds / 4, new(metres, 0, 0)),
                (seconds * 3 / 4, new(-metres, 0, 0)),
                (seconds, default)
            )
        );

    /// <summary>Another of the finish's pictures every few seconds, on all that have this finish.</summary>
    public static Motion Pictures(Finish finish, float seconds) =>
        _ =>
            [
                new frameFromAtlas
                {
                    _columns = finish.Pictures.Across,
                    _rows = finish.Pictures.Up,
                    _random = true,
                    _loop = true,
                    _delayFrames = seconds,
                },
            ];

    static Motion Repeat(MotionClip clip) =>
        place =>
            [
                new ClipPlayer(clip),
                new animationActivation
                {
                    _randomStart = true,
                    _delay = Maths.Wrap(place.X + place.Z, clip.Length / 2),
                },
            ];
}
