using System.Security.Cryptography;
using System.Text;

namespace Darodo.Career;

/// <summary>
/// The revision that the shipped profiles carry: a digest of all shipped files. So it changes with each of them, and no
/// longer fits them when one is damaged or left over from another version.
/// </summary>
/// <remarks>The table tool compiles this file too, so it may use nothing else of the game.</remarks>
public static class ShippedRevision
{
    public const string Key = "gamerev";

    /// <param name="texts">The files' names and texts.</param>
    /// <param name="stamped">The revision that the texts carry, which counts as blank.</param>
    public static string Of(IEnumerable<KeyValuePair<string, string>> texts, string stamped)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (name, text) in texts)
            hash.AppendData(Encoding.UTF8.GetBytes(name + text.Replace(Member(stamped), Member(""))));
        return Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 6);
    }

    static string Member(string revision) => $"\"{Key}\":\"{revision}\"";
}
