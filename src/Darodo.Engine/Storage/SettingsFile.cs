/*
 * Holds the settings in memory as two JSON objects under the same keys, values and check values,
 * and turns them with a salt into one text. The constructor loads them once; later reads come from
 * memory alone. Changes go to memory first and then queue the object with SaveQueue, which asks
 * for Content when it saves.
 */
using System.Security.Cryptography;
using System.Text;

namespace Darodo.Engine;

/// <summary>The file behind <see cref="LocalSettings"/> and <see cref="SignedSettings"/>. Changes reach it within a frame.</summary>
sealed class SettingsFile : WorldSystem, ISavedFile
{
    readonly string salt;
    Json values;
    Json checks;

    public SettingsFile()
    {
        var stored = Load();
        // Each part falls back by itself. A new salt, 32 hex digits, is not queued here and is
        // stored with the next change.
        values = stored["values"].IsObject ? stored["values"] : new();
        checks = stored["checks"].IsObject ? stored["checks"] : new();
        salt = stored["salt"].TextOrNull ?? RandomNumberGenerator.GetHexString(32);
    }

    public static SettingsFile Current => World.Current.Get<SettingsFile>();

    public string Name => "settings.json";

    public string Content() =>
        new Json
        {
            ["values"] = values,
            ["checks"] = checks,
            ["salt"] = salt,
        }.ToIndentedString();

    public Json Read(string key) => values[key];

    public Json ReadVerified(string key) =>
        checks[key].Text == CheckValue(key, values[key]) ? values[key] : Json.Absent;

    public void Write(string key, Json value, bool signed)
    {
        string? check = signed ? CheckValue(key, value) : null;
        // The check counts too: writing an unchanged value plainly after it was signed must still
        // go through, to drop its check.
        if (values[key].TextOrNull == value.TextOrNull && checks[key].TextOrNull == check)
            return;
        values[key] = value;
        if (check == null)
            checks.Remove(key);
        else
            checks[key] = check;
        SaveQueue.Add(this);
    }

    public void Remove(string key)
    {
        // The single | runs both removals; with || the check would stay behind whenever a value
        // was removed.
        if (values.Remove(key) | checks.Remove(key))
            SaveQueue.Add(this);
    }

    public void Clear()
    {
        values = new();
        checks = new();
        SaveQueue.Add(this);
    }

    // This shows up a value that was edited by hand or brought from another installation; it is no secret.
    string CheckValue(string key, Json value) =>
        Convert.ToBase64String(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(salt), Encoding.UTF8.GetBytes($"{key}\0{value.Text}"))
        );

    Json Load()
    {
        try
        {
            if (SaveQueue.Read(Name) is not { } text)
                return Json.Absent;
            var stored = Json.ParseOrAbsent(text);
            // The call inside the message is what sets the damaged file aside, so it must stay
            // even if the warning goes.
            if (!stored.IsObject)
                Log.Warning(
                    $"The settings were damaged, and are kept as {AtomicFile.SetAside(DataFolder.File(Name))}"
                );
            return stored;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not read the settings: {error.Message}");
            return Json.Absent;
        }
    }
}
