/*
 * Covers how a single item is read, stored, copied and given effects, together with the colour and
 * Base64 helpers in Utils. Items are built from JSON or by hand and then checked through their
 * stored form or their effect lookups. The tests pin down the tolerant cases: missing keys, a
 * surplus effect, mixed letter case and text that isn't encoded.
 */
namespace Darodo.Career.Tests.Items;

public class ItemTests : GameTest
{
    /// <summary>
    /// The same full set of keys goes in for every type, so whatever is absent from the stored text
    /// was dropped because of the type. The amount arrives as the string "7" and is stored as a
    /// number, and a capital M keeps its case but is still stored like a material.
    /// </summary>
    [Theory]
    [InlineData("cr", """{"name":"x","type":"cr","amount":7}""")]
    [InlineData("c", """{"name":"x","type":"c","rarity":2}""")]
    [InlineData("M", """{"name":"x","type":"M","amount":7,"rarity":2}""")]
    [InlineData("b", """{"name":"x","type":"b"}""")]
    [InlineData(
        "upgrade",
        """{"name":"x","type":"upgrade","rarity":2,"level":4,"id":"$a","e":[{"name":"e_speed","pts":1.5}]}"""
    )]
    public void Each_type_stores_only_its_own_keys(string type, string stored)
    {
        var item = new Item(
            Json.Parse(
                $$"""{"id":"$a","name":"x","type":"{{type}}","rarity":2,"level":4,"amount":"7","shirt":3,"pending":true,"e":[{"name":"e_speed","pts":1.5}]}"""
            )
        );

        Assert.Equal(stored, item.ToJSONObject().ToString());
    }

    [Fact]
    public void Missing_keys_leave_the_defaults_and_a_sixth_effect_is_refused()
    {
        // Six effects are offered for five places: e5 is kept and found as E5, while e6 reads as 0
        // and logs one error instead of throwing. With no id given, a fresh one is made.
        var item = Item.Read(
            new Json
            {
                ["e"] = Json.Array(Enumerable.Range(1, 6), i => new Json { ["name"] = $"e{i}", ["pts"] = i }),
            }
        );

        Assert.Matches(@"^\$[A-Za-z0-9+/]{22}$", item.id);
        Assert.Equal((1, 5f, 0f), (item.amount, item.GetEffectVrtPoints("E5"), item.GetEffectVrtPoints("e6")));
        Assert.StartsWith("Overflow", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_chip_splits_all_its_points_among_its_effects()
    {
        var entry = new ReferenceItem();
        entry.RegisterReferenceItemEffect("first", 1);
        entry.RegisterReferenceItemEffect("second", 1);
        var chip = new Item();

        chip.GenerateItemEffects(3, 100, entry);

        Assert.Equal(["first", "second"], chip.UsedEffects.Select(effect => effect.name));
        // The split may be uneven, so only the sum is checked, to six decimals.
        Assert.Equal(100, chip.UsedEffects.Sum(effect => effect.pts), 6);
    }

    /// <summary>
    /// Hue runs from 0 to 1, so 30 degrees is 1/12. The rows take each channel as the largest in
    /// turn; with red largest and blue above green the raw hue is -1/12 and must wrap to 11/12.
    /// Grey has no hue and gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0, 1 / 12f)]
    [InlineData(0, 1, 0.5f, 5 / 12f)]
    [InlineData(0.5f, 0, 1, 0.75f)]
    [InlineData(1, 0, 0.5f, 11 / 12f)]
    [InlineData(0.5f, 0.5f, 0.5f, 0)]
    public void Colours_go_to_hue_and_back(float r, float g, float b, float hue)
    {
        Utils.RGBToHSV(new(r, g, b), out float h, out float s, out float v);

        Assert.Equal(hue, h, 4);
        Assert.True(Vector4.Distance(new(r, g, b, 1), Utils.HSVToRGB(h, s, v).ToVector()) < 1e-5);
    }

    /// <summary>
    /// "Max" has a length that isn't a multiple of four and "A===" has too much padding, so both
    /// come back unchanged instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("0K/RgA==", "Яр")]
    [InlineData("Max", "Max")]
    [InlineData("A===", "A===")]
    [InlineData("", "")]
    public void Only_Base64_is_decoded(string given, string expected) =>
        Assert.Equal(expected, Utils.FromBase64(given));

    [Fact]
    public void An_added_effect_is_found_in_any_letter_case_and_shared_with_a_copy()
    {
        var chip = new Item();
        var effect = new ItemEffect();
        effect.SetName("e_speed");
        chip.AddItemEffect(effect);
        var copy = chip.clone();

        // The effect is changed after the clone, and the copy sees it because both hold the same
        // ItemEffect. The amount is separate, and it isn't stopped at zero: 1 - 3 gives -2.
        effect.SetVirtuaPoints(12.5);
        copy.DecrementAmount(3);

        Assert.Equal((12.5f, 0), (copy.GetEffectVrtPoints("E_SPEED"), copy.GetEffectVrtPoints("e_nitro")));
        Assert.Equal((1, -2), (chip.GetAmount(), copy.GetAmount()));
    }
}
