/*
 * Tests the lenient reading of JSON values, the handling of missing ones, exact output and the
 * refusal of broken text.
 */
using System.Text.Json;

namespace Darodo.Engine.Tests;

public class JsonTests
{
    /// <summary>
    /// One value is read in three ways: the text "1.5e2" is 150 as a float but 0 as a whole number,
    /// and the text "0" is true as a flag.
    /// </summary>
    [Theory]
    [InlineData("12", 12, 12, true)]
    [InlineData("\" -12 \"", -12, -12, true)]
    [InlineData("\"1.5e2\"", 0, 150, true)]
    [InlineData("\"0\"", 0, 0, true)]
    [InlineData("\"NaN\"", 0, 0, true)]
    [InlineData("\"FALSE\"", 0, 0, false)]
    [InlineData("\"\"", 0, 0, false)]
    [InlineData("null", 0, 0, false)]
    [InlineData("[1]", 0, 0, false)]
    public void Values_are_read_from_numbers_and_texts_alike(string text, int whole, float real, bool flag)
    {
        var value = Json.Parse(text);

        Assert.Equal((whole, real, flag), (value.Int, value.Float, value.Bool));
    }

    [Fact]
    public void What_is_missing_reads_as_absent_and_cannot_be_written_to()
    {
        // Index 5 is past the end of the list, and the lookup after it goes on from a missing
        // value without throwing.
        var missing = Json.Parse("""{"a": [1]}""")["a"][5]["b"];

        Assert.False(missing.Exists);
        Assert.Empty(missing);
        Assert.Throws<InvalidOperationException>(() => missing["c"] = 1);
    }

    [Fact]
    public void A_document_keeps_its_order_and_its_digits()
    {
        // The long number is beyond 2⁵³, so passing through a double would change its last digit,
        // and 1.50 would lose its zero.
        const string Text = """{"z":1.50,"a":["Ж\n\"",true,null],"m":639000000000000001}""";

        Assert.Equal(Text, Json.Parse(Text).ToString());
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":")]
    [InlineData("\"\\ud800\"")]
    public void A_broken_document_is_refused(string text) =>
        Assert.ThrowsAny<JsonException>(() => Json.Parse(text));
}
