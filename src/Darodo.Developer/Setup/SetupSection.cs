/*
 * Ties a section name and a direction to a KCSetup, whose text it reads and writes. Each typed
 * Carry turns its field into text and passes it with a parser to the generic Carry, which writes
 * the one or applies the other. Numbers use the invariant culture, so a file means the same under
 * any regional setting.
 */
using System.Globalization;

namespace Darodo.Developer;

/// <summary>Carries values between fields and one section of a set-up file, so that one list of keys serves both ways.</summary>
/// <remarks>In loading, an absent or malformed value leaves its field as it is.</remarks>
readonly struct SetupSection(KCSetup setup, string name, bool saving)
{
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>
    /// Gives null for text that isn't a number and for "NaN" or infinity. Commas count as thousands
    /// separators, so "1,500" is 1500.
    /// </summary>
    public static float? Number(string text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, Plain, out float number)
        && float.IsFinite(number)
            ? number
            : null;

    public string Read(string key) => setup.LoadValue(key, name);

    public void Write(string key, string value) => setup.SaveValue(key, value, name);

    /// <summary>
    /// Seven significant digits are kept, so 1234.5678 is saved as 1234.568.
    /// </summary>
    public void Carry(string key, ref float field) =>
        Carry(key, ref field, field.ToString("G7", Plain), Number);

    /// <summary>
    /// The bounds are inclusive and apply only to loading.
    /// </summary>
    public void Carry(string key, ref int field, int least = int.MinValue, int most = int.MaxValue) =>
        Carry(
            key,
            ref field,
            field.ToString(Plain),
            text =>
                int.TryParse(text, Plain, out int number) && number >= least && number <= most ? number : null
        );

    public void Carry(string key, ref bool field) =>
        Carry(key, ref field, field.ToString(), text => bool.TryParse(text, out bool flag) ? flag : null);

    /// <summary>
    /// Saved with two decimals, so 0.123 comes back as 0.12. On loading the brackets are optional.
    /// </summary>
    public void Carry(string key, ref Vector3 field) =>
        Carry(key, ref field, string.Create(Plain, $"({field.X:F2}, {field.Y:F2}, {field.Z:F2})"), Vector);

    /// <summary>
    /// Any text but an empty one is taken as it stands, so no warning arises here.
    /// </summary>
    public void Carry(string key, ref string field)
    {
        if (saving)
            Write(key, field);
        else if (Read(key) is not "" and var text)
            field = text;
    }

    static Vector3? Vector(string text) =>
        text.Replace("(", "").Replace(")", "").Split(',').Select(Number).ToArray() is [{ } x, { } y, { } z, ..]
            ? new(x, y, z)
            : null;

    void Carry<T>(string key, ref T field, string written, Func<string, T?> parse)
        where T : struct
    {
        if (saving)
            Write(key, written);
        else if (Read(key) is not "" and var text)
        {
            if (parse(text) is { } value)
                field = value;
            else
                setup.WarnOfMalformed(key, text);
        }
    }
}
