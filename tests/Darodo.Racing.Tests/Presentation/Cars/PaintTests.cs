/*
 * Checks how a paint passes its look to a car material and how a modifier changes brightness. The
 * direction of the calls is easy to mistake: CopyComponents takes values from a material into the
 * paint, while ReadComponents writes the paint into the material it is given. Each test then reads
 * the shader properties back.
 */
namespace Darodo.Racing.Tests.Presentation.Cars;

public class PaintTests : GameTest
{
    static readonly Color Teal = new(0, 0.5f, 0.5f);

    [Fact]
    public void A_paint_taken_from_one_material_gives_another_its_look_as_values_or_as_a_whole()
    {
        var sample = CarMaterials.Body().Set("_SkinColor", Teal).Set("_Spec_Gloss", 77f);
        var values = new CustomizationUnit();
        values.CopyComponents(sample);

        // The same sample is offered in both forms, as copied values and as a whole preset
        // material, and the outcome must not differ.
        Assert.All<BaseCustomizationUnit>(
            [values, new() { presetMaterial = sample }],
            paint =>
            {
                var body = CarMaterials.Body();
                paint.ReadComponents(body);
                Assert.Equal(
                    (Teal, Teal, 77),
                    (paint.GetSkinColor(), body.GetColor("_SkinColor"), body.GetFloat("_Spec_Gloss"))
                );
            }
        );
    }

    [Fact]
    public void A_paint_without_a_material_changes_nothing_and_reads_as_black()
    {
        var paint = new BaseCustomizationUnit();
        var body = CarMaterials.Body().Set("_SkinColor", Teal);
        paint.ReadComponents(body);
        Assert.Equal((Color.Black, Teal), (paint.GetSkinColor(), body.GetColor("_SkinColor")));
    }

    [Theory]
    [InlineData(true, 2.5f)]
    [InlineData(false, 2)]
    public void A_paints_brightness_moves_from_its_own_only_where_that_is_allowed(
        bool allowed,
        float brightness
    )
    {
        var body = CarMaterials.Body().Set("_SkinMultiplier", 2f);
        var modifier = new MaterialModifier(body);
        modifier.DynamicBrightness(allowed);
        // The addition is scaled before it is added: 2 + 1 * 0.5 = 2.5. Where it isn't allowed,
        // the material stays at its own 2.
        modifier.SetSkinBrightness(additional: 1, dump: 0.5f);
        Assert.Equal(brightness, body.GetFloat("_SkinMultiplier"));
    }
}
