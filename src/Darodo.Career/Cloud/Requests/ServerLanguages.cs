namespace Darodo.Career;

/// <summary>The numbers by which the server knows languages.</summary>
static class ServerLanguages
{
    static readonly string[] Codes = (
        "af ar eu be bg ca zh cs da nl en et fo fi fr de el he hu is id it ja ko lv lt no pl pt ro ru sh sk sl es sv "
        + "th tr uk vi zh-hans zh-hant hi"
    ).Split(' ');

    /// <summary>One past the last for a language that is not among them.</summary>
    public static int NumberOf(string code)
    {
        string listed = code switch
        {
            "nb" or "nn" => "no",
            "sr" or "hr" or "bs" => "sh",
            _ => code,
        };
        return Array.IndexOf(Codes, listed) is >= 0 and var number ? number : Codes.Length;
    }
}
