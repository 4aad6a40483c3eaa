using System.Text.RegularExpressions;

namespace Darodo.Developer;

/// <summary>Finds and replaces single values in a text of "[section]" and "key=value" lines, leaving all else as it is.</summary>
static class SetupText
{
    public static bool HasSection(string text, string section) => HeaderOf(text, section) >= 0;

    /// <summary>Empty when absent. A key missing from its section is also sought in the later ones.</summary>
    public static string Read(string text, string key, string section) =>
        HeaderOf(text, section) is >= 0 and var header ? ValueOf(key, text[header..]).Value : "";

    public static string Write(string text, string key, string value, string section)
    {
        int header = HeaderOf(text, section);
        if (header < 0)
            return $"{text}{(text == "" ? "" : "\n\n")}[{section}]\n{key}={value}";

        int next = text.IndexOf("\n[", header, StringComparison.Ordinal);
        string lines = text[header..(next < 0 ? text.Length : next)].TrimEnd('\r', '\n');
        return ValueOf(key, lines) is { Success: true } old
            ? text.Remove(header + old.Index, old.Length).Insert(header + old.Index, value)
            : text.Insert(header + lines.Length, $"\n{key}={value}");
    }

    static int HeaderOf(string text, string section) => text.IndexOf($"[{section}]", StringComparison.Ordinal);

    static Group ValueOf(string key, string text) => Regex.Match(text, Entry(key)).Groups[1];

    // The key as a whole word with no "#" before it on its line, then the value up to a comment or the line's end.
    static string Entry(string key) => $@"(?m)^[^#\n]*?\b{Regex.Escape(key)}\b[^#=\n]*=([^#\r\n]*)";
}
