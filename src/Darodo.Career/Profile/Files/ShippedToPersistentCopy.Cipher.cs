using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Darodo.Career;

// The one way to the files of the data folder, each of which is Base64 of AES-256 over UTF-8.
public sealed partial class ShippedToPersistentCopy
{
    static readonly byte[] keyArray = Encoding.UTF8.GetBytes(BuildSettings.DataFileKey);

    // A damaged block deciphers to noise without any error; it is the strict decoding that notices.
    static readonly UTF8Encoding StrictUtf8 = new(
        encoderShouldEmitUTF8Identifier: false,
        throwOnInvalidBytes: true
    );

    public static string getPath() => DataFolder.Path;

    /// <exception cref="IOException">The file is missing or cannot be opened.</exception>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static string ReadAllText(string path) => Decrypt(HeldFiles.ReadText(path));

    public static string ReadAllTextCrossPlatform(string path) => ReadAllText(path);

    /// <exception cref="IOException">The write failed; the old file is untouched.</exception>
    public static void WriteAllText(string path, string content) => AtomicFile.Write(path, Encrypt(content));

    public static string Encrypt(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    /// <exception cref="InvalidDataException">The text did not come from <see cref="Encrypt"/>.</exception>
    public static string Decrypt(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            throw new InvalidDataException("The enciphered text is empty.");
        using var cipher = Cipher();
        try
        {
            return StrictUtf8.GetString(cipher.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
        }
        catch (Exception error) when (error is FormatException or CryptographicException or ArgumentException)
        {
            throw new InvalidDataException("The enciphered text is damaged.", error);
        }
    }

    /// <summary>Whether two texts can be versions of one file, each being a whole JSON object with some of the same keys.</summary>
    public static bool AreAlike(string one, string other)
    {
        try
        {
            var content = ObjectIn(other);
            return ObjectIn(one).Members.Any(member => content.Has(member.Key));
        }
        catch (InvalidDataException)
        {
            return false;
        }

        // Only the settings are kept in the clear.
        static Json ObjectIn(string text) =>
            Json.ParseOrAbsent(text) is { IsObject: true } plain ? plain : Json.ParseOrAbsent(Decrypt(text));
    }

    /// <summary>Whether an exception means that a file is missing, out of reach or damaged, rather than a bug.</summary>
    public static bool IsFileError(Exception error) =>
        error is IOException or UnauthorizedAccessException or InvalidDataException or JsonException;

    static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = keyArray;
        return cipher;
    }
}
