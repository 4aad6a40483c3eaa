/*
 * Subtracts dx and dy from the xoffset and yoffset numbers in text_source, then logs and saves the
 * result. The source text is left unchanged, so clicking again gives the same result.
 */
using System.Text.RegularExpressions;

namespace Darodo.Developer;

/// <summary>When clicked, shifts every glyph of a bitmap font's description.</summary>
public sealed class ChangeOffset : Component
{
    public int dx = 4;
    public int dy = 13;
    public string text_source = "";
    public string text = "";
    public string resultPath = "assets/result.txt";

    public void Shift()
    {
        text = Lowered(Lowered(text_source, "xoffset", dx), "yoffset", dy);
        Log.Info(text);
        AtomicFile.Write(resultPath, text);
    }

    protected override void OnClicked() => Shift();

    /// <summary>
    /// Only digits followed by a space match: lowering xoffset=3 by 4 gives -1.
    /// </summary>
    static string Lowered(string description, string key, int by) =>
        Regex.Replace(description, $"(?<={key}=)[0-9]+(?= )", number => $"{int.Parse(number.Value) - by}");
}
