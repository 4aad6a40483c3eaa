namespace Darodo.Engine;

/// <summary>Small values by key that outlast a run. They are saved without being asked.</summary>
public static class LocalSettings
{
    public static bool Has(string key) => SettingsFile.Current.Read(key).Exists;

    public static int Int(string key, int fallback = 0) =>
        Has(key) ? SettingsFile.Current.Read(key).Int : fallback;

    public static float Float(string key, float fallback = 0) =>
        Has(key) ? SettingsFile.Current.Read(key).Float : fallback;

    public static string Text(string key, string fallback = "") =>
        SettingsFile.Current.Read(key).TextOrNull ?? fallback;

    /// <summary>Stores a number or a text.</summary>
    public static void Set(string key, Json value) => SettingsFile.Current.Write(key, value, signed: false);

    public static void Remove(string key) => SettingsFile.Current.Remove(key);

    public static void Clear() => SettingsFile.Current.Clear();
}
