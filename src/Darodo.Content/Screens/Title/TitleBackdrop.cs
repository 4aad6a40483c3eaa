/*
 * Stacks the city pictures, a tint and the car into one full-screen node, and hands the layers
 * that move to a TitlescreenParallax component on its root. The loading picture and the title
 * screen each call Build and so get nodes and a parallax component of their own, while the two
 * static atlases are shared between them.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The city at sundown, behind the title and the loading picture.</summary>
static class TitleBackdrop
{
    /// <summary>
    /// Width and height serve both the texture and the widget that shows it, so change them as a
    /// pair; 1500 by 844 is 16:9, rounded up from 843.75.
    /// </summary>
    const int CarWidth = 1500;
    const int CarHeight = 844;

    static readonly Atlas City = Atlas.FromSvgFiles("City", ContentFiles.All, "Art/Title");

    /// <summary>
    /// The car is drawn by a delegate that is told the size. The with expression copies the car's
    /// base preset, so the changed case applies to this picture only.
    /// </summary>
    static readonly Atlas Hero = new(
        "Title car",
        _ => new TexturePicture(
            CarWidth,
            CarHeight,
            (width, height) =>
                CarPictures.Of(
                    CarIDs.NecrolancerPro,
                    width,
                    height,
                    PresetSettings.GetBasePresetForCar(CarIDs.NecrolancerPro) with
                    {
                        id_case = 0,
                        casePreset = ColorPreset.Glossy,
                    }
                )
        )
    );

    public static Node Build()
    {
        // Made before the tree, because the Into calls below write the layers into its fields. All
        // four are filled by the time With attaches it to the root.
        var layers = new TitlescreenParallax();
        return FullScreen(
                "City",
                Group(Layer("sky"), Aircraft()).Into(out layers.sSky),
                Group(
                        Layer("beams")
                            .With(
                                new BacklightBlinker
                                {
                                    nFadeInDuration = 3,
                                    nFadeOutDuration = 4,
                                    minValue = 0.35f,
                                },
                                new Parallax()
                            ),
                        Layer("towers"),
                        Layer("tower_lights")
                            .With(new BuildingLightsSwitcher { onDuration = 3.2f, offDuration = 0.15f })
                    )
                    .Into(out layers.sBlds),
                Layer("street").Into(out layers.sStreet),
                Shape("fade_right", 1700, WidgetRoot.DesignHeight + 2)
                    .Tinted(Palette.Ink)
                    .Faded(0.7f)
                    .At(Pivot.Left, -1),
                Image(Hero, "car", CarWidth, CarHeight).Offset(590, -370).Into(out layers.sFore)
            )
            .With(layers);
    }

    /// <summary>
    /// Sixteen units wider and nine taller than the design, so a centred layer reaches 8 units past
    /// the left and right edges and 4.5 past the top and bottom.
    /// </summary>
    static Node Layer(string name) =>
        Image(City, name, WidgetRoot.DesignWidth + 16, WidgetRoot.DesignHeight + 9);

    // It flies in world units, of which the screen is about 3.6 wide.
    static Node Aircraft() =>
        Image(City, "aircraft", 256, 85)
            .Set<Sprite>(ship => ship.FlipsX = true)
            .Offset(1500, 480)
            .With(
                new AircraftMovement { vVelocity = new(-45 * WidgetRoot.WorldUnitsPerUnit, 0, 0), limit = -2 }
            );
}
