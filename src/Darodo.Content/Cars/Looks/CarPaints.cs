/*
 * Makes the list of paints that a car can wear and writes a chosen one into a material. A paint's
 * id is its position in its list, so the order of the arrays decides what the ids in a preset
 * mean. Body ids start again at 0 for each finish and need the finish beside them, while glass and
 * rim ids stand alone. Catalogue lays the units out, and Painted later fetches one through
 * CustomizationHandler.
 */
namespace Darodo.Content;

/// <summary>The paints for bodies, glass and rims.</summary>
static class CarPaints
{
    static readonly ColorPreset[] Finishes =
    [
        ColorPreset.Matte,
        ColorPreset.Chameleon,
        ColorPreset.Glossy,
        ColorPreset.Metallic,
    ];
    /// <summary>
    /// The position is the unit's id, here and in the rim colours: inserting or moving an entry
    /// recolours the cars whose presets name a later one.
    /// </summary>
    static readonly int[] GlassTints =
    [
        0x6a141a,
        0x7a5410,
        0x18602c,
        0x12646c,
        0x16307c,
        0x54207a,
        0x1a2430,
        0x6c7884,
    ];
    static readonly int[] RimColors =
    [
        0xc81e1e,
        0xf07818,
        0xe2b648,
        0x6cc828,
        0x2888e8,
        0x9048e0,
        0x34363c,
        0xcdd1d8,
    ];

    /// <summary>The paints of the model that <paramref name="car"/> belongs to.</summary>
    public static Node Catalogue(CarIDs car)
    {
        var root = new Node("Customization");
        // Puts each unit on the root as a component and keeps them in order. The collection
        // expression runs at once, so the units are on the node before the CarCustomization that
        // refers to them.
        BaseCustomizationUnit[] Listed(IEnumerable<CustomizationUnit> units) => [.. units.Select(root.Add)];
        return root.With(
            new CarCustomization
            {
                caseUnits = Listed(
                    Finishes.SelectMany(finish =>
                        BodyColors(car, finish).Select((color, id) => Unit(id, Color.Hex((int)color), finish))
                    )
                ),
                windowUnits = Listed(
                    GlassTints.Select((rgb, id) => Unit(id, Color.Hex(rgb), ColorPreset.None))
                ),
                wheelUnits = Listed(RimColors.Select((rgb, id) => Unit(id, Color.Hex(rgb), ColorPreset.None))),
            }
        );
    }

    /// <summary>A material for one part of a car, painted as the preset says.</summary>
    public static Material Painted(this Material material, CarIDs car, CustomParts part, PresetSettings preset)
    {
        // Any part other than the case and the window takes the rim colour's id.
        int id = part switch
        {
            CustomParts.Case => preset.id_case,
            CustomParts.Window => preset.id_window,
            _ => preset.id_wheel_color,
        };
        // When there is no customization or no such unit, the chain stops and the material comes
        // back with the colours it had.
        CustomizationHandler
            .Instance.GetCustomization(car, garage: true)
            ?.GetCustomUnit(part, id, preset.casePreset)
            ?.ReadComponents(material);
        return material;
    }

    /// <summary>Every model offers all the colours, with its own swapped into the places that it is sold in.</summary>
    static PaintColor[] BodyColors(CarIDs car, ColorPreset finish)
    {
        // A new array for each call, because the swaps below change it. It must contain the stock
        // colour of every version, or the search gives -1 and the swap fails.
        PaintColor[] colors =
        [
            PaintColor.Crimson,
            PaintColor.Orange,
            PaintColor.Yellow,
            PaintColor.Lime,
            PaintColor.Teal,
            PaintColor.Sky,
            PaintColor.Violet,
            PaintColor.Pearl,
            PaintColor.Rose,
            PaintColor.Amber,
            PaintColor.Sand,
            PaintColor.Olive,
            PaintColor.Midnight,
            PaintColor.Graphite,
        ];
        // Goes through all versions that share the design, so they all get the same list. If a
        // version is sold in Teal with id 1 in this finish, Teal moves from 4 to 1 and Orange from
        // 1 to 4. Swapping, rather than overwriting, keeps every colour on offer exactly once. The
        // search runs on the array as earlier swaps left it.
        foreach (var version in CarModel.All.Where(model => model.Design == CarModel.Of(car).Design))
        {
            var stock = PresetSettings.GetBasePresetForCar(version.Id);
            int from = Array.IndexOf(colors, version.Design.StockColor(version.IsPro));
            if (stock.casePreset == finish)
                (colors[from], colors[stock.id_case]) = (colors[stock.id_case], colors[from]);
        }
        return colors;
    }

    static CustomizationUnit Unit(int id, Color color, ColorPreset finish)
    {
        // The last case serves glass and rims, whose finish is None.
        var (polish, flake) = finish switch
        {
            ColorPreset.Matte => (0.04f, 0f),
            ColorPreset.Glossy => (1.2f, 0),
            ColorPreset.Metallic => (0.7f, 0.95f),
            ColorPreset.Chameleon => (0.9f, 0.5f),
            _ => (0.6f, 0.45f),
        };
        // Only Chameleon gets a second colour. Flop moves the channels one place, so (0.8, 0.1,
        // 0.2) becomes (0.1, 0.2, 0.8); a near grey would hardly change that way and gets a fixed
        // colour instead.
        return new()
        {
            unitID = id,
            preset = finish,
            skinMultiplier = finish == ColorPreset.Matte ? 0.88f : 1,
            skinColor = color,
            specularStrength = 1,
            specularColor = Color.White,
            fresnellFactor = 0.25f,
            fresnellColor = new(0.7f, 0.8f, 1),
            spec_Factor = polish,
            spec_Gloss = flake,
            spec_Color = finish == ColorPreset.Chameleon ? Flop(color) : Color.Clear,
        };
    }

    /// <summary>A third of the way round the colour wheel; dark greys turn to red, and light ones to violet.</summary>
    static Color Flop(Color color) =>
        MathF.Abs(color.R - color.G) + MathF.Abs(color.G - color.B) < 0.2f
            ? Color.Hex(color.G < 0.5f ? 0xb81c0c : 0x8a3cf0)
            : new(color.G, color.B, color.R);
}
