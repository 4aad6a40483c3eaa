namespace Darodo.Engine;

/// <summary>
/// Settings with a check value. <see cref="LocalSettings"/> sees them under the same keys; here, one that was
/// tampered with or written plainly counts as absent.
/// </summary>
public static class SignedSettings
{
    public static bool Has(string key) => Read(key).Exists;

    public static int Int(string key, int fallback = 0) =>
        Read(key) is { Exists: true } value ? value.Int : fallback;

    public static string Text(string key, string fallback = "") => Read(key).TextOrNull ?? fallback;

    /// <summary>Stores a number or a text.</summary>
    public static void Set(string key, Json value) => SettingsFile.Current.Write(key, value, signed: true);

    static Json Read(string key) => SettingsFile.Current.ReadVerified(key);
}
