/*
 * Checks only length and alphabet, without decoding.
 */
namespace Darodo.Spare;

/// <summary>Tells Base64 from other text.</summary>
public static class TextHelperExtensions
{
    public static bool IsBase64String(this string? text)
    {
        if (string.IsNullOrEmpty(text) || text.Length % 4 != 0)
            return false;
        // Equals signs count as padding only at the end, two at most: "QQ==" passes, but "Q=Q="
        // fails on its inner sign.
        int padding =
            text.EndsWith("==") ? 2
            : text.EndsWith('=') ? 1
            : 0;
        return !text.Take(text.Length - padding).Any(IsInvalid);
    }

    public static bool IsInvalid(this char character) =>
        !char.IsAsciiLetterOrDigit(character) && character is not ('+' or '/');
}
