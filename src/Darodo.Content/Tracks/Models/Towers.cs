using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>High-rise buildings for skylines.</summary>
static class Towers
{
    static readonly Finish DayGlass = new(
        "Offices",
        32,
        () => Windows(Grey(256, 0.95f), 8, new(0.94f, 0.62f), 1, 0x6fa4d4, 0).Mottle(0.15f, 2)
    );
    static readonly Finish NightGlass = new(
        "Offices at night",
        64,
        () =>
            Windows(
                Grey(256, 0.5f),
                16,
                new(0.8f, 0.5f),
                1,
                0x30385c,
                0.4f,
                0x7fe4ff,
                0xffd9a0,
                0xbfe8ff,
                0xff8ad8
            )
    );

    public static Model Offices(int rgb, float width, float height) => Stepped(DayGlass, rgb, width, height);

    public static Model OfficesAtNight(float width, float height, int neon) =>
        Stepped(NightGlass, 0xa0a0c0, width, height)
            .Add(
                Glow,
                neon,
                Walls(width + 1.2f, width + 1.2f, height * 0.7f - 2, height * 0.7f - 0.6f),
                Walls(width * 0.7f + 1.2f, width * 0.7f + 1.2f, height - 1.6f, height)
            )
            .Lamp(0, height * 1.2f, 0, Fittings.Beacon, 0, 6);

    static Model Stepped(Finish glass, int rgb, float width, float height) =>
        new Model()
            .Add(
                glass,
                rgb,
                Walls(width, width, -6, height * 0.7f),
                Walls(width * 0.7f, width * 0.7f, height * 0.7f, height)
            )
            .Add(
                Concrete,
                rgb,
                Block(width + 1, 1.5f, width + 1, y: height * 0.7f),
                Block(width * 0.7f + 1, 2, width * 0.7f + 1, y: height),
                Post(0.9f, height * 0.2f, y: height)
            );
}
