using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Darodo.Engine;

/// <summary>
/// A lenient JSON tree: members keep their order, numbers are read from numbers or texts, and
/// whatever is missing reads as <see cref="Absent"/>, so look-ups can be chained without checks.
/// </summary>
public sealed class Json : IEnumerable<Json>
{
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;
    static readonly JsonDocumentOptions Lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    [ThreadStatic]
    static bool isStrict;

    readonly JsonValueKind kind;
    readonly List<Json>? items;
    readonly OrderedDictionary<string, Json>? members;

    /// <summary>Makes an empty object: <c>new Json { ["id"] = 7 }</c>.</summary>
    public Json()
        : this(JsonValueKind.Object) { }

    Json(JsonValueKind kind, string? text = null)
    {
        this.kind = kind;
        TextOrNull = text;
        items = kind == JsonValueKind.Array ? [] : null;
        members = kind == JsonValueKind.Object ? [] : null;
    }

    /// <summary>What a missing member, an index out of range and JSON's null read as.</summary>
    public static Json Absent { get; } = new(JsonValueKind.Null);

    public bool Exists => kind != JsonValueKind.Null;
    public bool IsObject => members != null;
    public bool IsArray => items != null;

    /// <summary>The number of an array's items or of an object's members; otherwise 0.</summary>
    public int Count => items?.Count ?? members?.Count ?? 0;

    /// <summary>A scalar as it was written; null for an absent node, an array or an object.</summary>
    public string? TextOrNull { get; }
    public string Text => TextOrNull ?? "";

    /// <summary>Tells a real 0 from a value that only reads as 0.</summary>
    public bool IsWhole => long.TryParse(TextOrNull, Invariant, out _);

    public bool IsNumber =>
        double.TryParse(TextOrNull, NumberStyles.Float, Invariant, out double value) && double.IsFinite(value);

    /// <summary>0 unless the text is a whole number that fits: "1.5" is 0, not 1.</summary>
    public int Int =>
        int.TryParse(TextOrNull, Invariant, out int value) ? value
        : isStrict && IsNumber ? throw new InvalidDataException($"{Text} is not a whole number.")
        : 0;
    public long Long => long.TryParse(TextOrNull, Invariant, out long value) ? value : 0;
    public float Float =>
        float.TryParse(TextOrNull, NumberStyles.Float, Invariant, out float value) && float.IsFinite(value)
            ? value
            : 0;
    public double Double =>
        double.TryParse(TextOrNull, NumberStyles.Float, Invariant, out double value) && double.IsFinite(value)
            ? value
            : 0;

    /// <summary>True for any non-empty text but "false", so "0" is true; see <see cref="IsOne"/>.</summary>
    public bool Bool => Text != "" && !Text.Trim().Equals("false", StringComparison.OrdinalIgnoreCase);

    /// <summary>For flags kept as integers.</summary>
    public bool IsOne => Int == 1;

    public IEnumerable<KeyValuePair<string, Json>> Members =>
        members ?? Enumerable.Empty<KeyValuePair<string, Json>>();

    public Json this[string key]
    {
        get => members?.GetValueOrDefault(key) ?? Absent;
        set =>
            (
                members
                ?? throw new InvalidOperationException($"Cannot set \"{key}\": this is not a JSON object.")
            )[key] = value;
    }

    /// <summary>An array's item, or the value of an object's n-th member.</summary>
    public Json this[int index]
    {
        get => index < 0 || index >= Count ? Absent : items?[index] ?? members!.GetAt(index).Value;
        set => RequireItems()[index] = value;
    }

    public static Json Array(params IEnumerable<Json> items)
    {
        var array = new Json(JsonValueKind.Array);
        array.items!.AddRange(items);
        return array;
    }

    /// <summary>Without this, a lone item would count as the sequence of its own children.</summary>
    public static Json Array(Json item) => new(JsonValueKind.Array) { item };

    public static Json Array<T>(IEnumerable<T> source, Func<T, Json> convert) => Array(source.Select(convert));

    public static implicit operator Json(string? text) =>
        text == null ? Absent : new(JsonValueKind.String, text);

    public static implicit operator Json(int number) => (long)number;

    public static implicit operator Json(long number) => new(JsonValueKind.Number, number.ToString(Invariant));

    public static implicit operator Json(float number) =>
        new(JsonValueKind.Number, float.IsFinite(number) ? number.ToString(Invariant) : "0");

    public static implicit operator Json(double number) =>
        new(JsonValueKind.Number, double.IsFinite(number) ? number.ToString(Invariant) : "0");

    public static implicit operator Json(bool flag) =>
        flag ? new(JsonValueKind.True, "true") : new(JsonValueKind.False, "false");

    /// <summary>A whole number as a JSON string, as most of the game's formats carry them.</summary>
    public static Json Quoted(long number) => number.ToString(Invariant);

    /// <summary>A float as a JSON string of up to seven significant digits.</summary>
    public static Json Quoted(float number) => number.ToString("G7", Invariant);

    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static Json Parse(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text.TrimStart('\uFEFF'), Lenient);
            return From(document.RootElement);
        }
        catch (Exception error) when (error is InvalidOperationException or ArgumentException)
        {
            throw new JsonException("The text holds a broken character.", error);
        }
    }

    /// <summary>Like <see cref="Parse"/>, but a text that is not JSON gives <see cref="Absent"/>.</summary>
    public static Json ParseOrAbsent(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? Absent : Parse(text);
        }
        catch (JsonException)
        {
            return Absent;
        }
    }

    /// <summary>Has <see cref="Int"/> throw, for as long as the step runs, where it would make 0 of another number.</summary>
    public static void ReadStrictly(Action step)
    {
        isStrict = true;
        try
        {
            step();
        }
        finally
        {
            isStrict = false;
        }
    }

    /// <summary>Like <see cref="Int"/>, but an absent node gives the fallback.</summary>
    public int IntOr(int absent) => Exists ? Int : absent;

    public bool Has(string key) => this[key].Exists;

    public void Add(Json item) => RequireItems().Add(item);

    public bool Remove(string key) => members?.Remove(key) ?? false;

    /// <summary>An array's items or an object's values; nothing for any other node.</summary>
    public IEnumerator<Json> GetEnumerator() =>
        (items ?? members?.Values ?? Enumerable.Empty<Json>()).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The node as compact JSON; a string comes with its quotes, unlike <see cref="Text"/>.</summary>
    public override string ToString() => Serialize(indented: false);

    public string ToIndentedString() => Serialize(indented: true);

    List<Json> RequireItems() => items ?? throw new InvalidOperationException("This is not a JSON array.");

    static Json From(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var node = new Json();
                foreach (var member in element.EnumerateObject())
                    node[member.Name] = From(member.Value);
                return node;
            case JsonValueKind.Array:
                return Array(element.EnumerateArray(), From);
            case JsonValueKind.String:
                return element.GetString();
            case JsonValueKind.Null:
                return Absent;
            default:
                return new Json(element.ValueKind, element.GetRawText());
        }
    }

    string Serialize(bool indented)
    {
        using var bytes = new MemoryStream();
        var options = new JsonWriterOptions
        {
            Indented = indented,
            NewLine = "\n",
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        };
        using (var writer = new Utf8JsonWriter(bytes, options))
            WriteTo(writer);
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    void WriteTo(Utf8JsonWriter writer)
    {
        switch (kind)
        {
            case JsonValueKind.Object:
                writer.WriteStartObject();
                foreach (var (key, value) in members!)
                {
                    writer.WritePropertyName(key);
                    value.WriteTo(writer);
                }
                writer.WriteEndObject();
                break;
            case JsonValueKind.Array:
                writer.WriteStartArray();
                foreach (var item in items!)
                    item.WriteTo(writer);
                writer.WriteEndArray();
                break;
            case JsonValueKind.String:
                writer.WriteStringValue(Text);
                break;
            case JsonValueKind.Null:
                writer.WriteNullValue();
                break;
            default:
                writer.WriteRawValue(Text);
                break;
        }
    }
}
