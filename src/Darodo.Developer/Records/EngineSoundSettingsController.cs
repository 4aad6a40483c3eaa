/*
 * Keeps the cars' sound settings in a property list, keyed by car name, and turns entries into
 * EngineSettings and back by reflection. The first use of Instance reads the file into table and
 * builds engines from it. Saving puts a new entry into table and writes the table out, so
 * GetSettingsByCarName, which reads table, sees the change, while GetSettingsByCarID goes on using
 * the list from the start. The field names and initial values of EngineSettings decide the keys
 * and types in the file.
 */
using System.Reflection;

namespace Darodo.Developer;

/// <summary>The developer's per-car sound settings, which the engine sound window edits.</summary>
public sealed class EngineSoundSettingsController
{
    public const string engineSoundSettingsFile = "engineSoundSettings.plist";

    /// <summary>
    /// Stays null when the constructor throws, so the next use reads the file again.
    /// </summary>
    static EngineSoundSettingsController? instance;

    /// <summary>
    /// Field initialisers run before the constructor's body, which needs this table to build
    /// engines.
    /// </summary>
    readonly PropertyList table = PropertyList.Read(engineSoundSettingsFile);

    /// <summary>
    /// Sorted by carID through CompareTo, because GetSettingsByCarID takes the id as a position:
    /// ids read as 2, 0, 1 are listed as 0, 1, 2.
    /// </summary>
    public EngineSoundSettingsController() =>
        engines = [.. table.Dictionaries.Select(car => Read(car.Key, car.Value)).Order()];

    /// <summary>As read at the start, by car id; saving does not change it.</summary>
    public IReadOnlyList<EngineSettings> engines { get; }

    /// <exception cref="InvalidDataException">The file is malformed.</exception>
    public static EngineSoundSettingsController Instance => instance ??= new();

    /// <summary>
    /// carName is left out because it is the entry's key. SetEngineSoundSettings, Read and the
    /// window's rows go by this list, so a public field added to EngineSettings appears in all
    /// three.
    /// </summary>
    internal static IEnumerable<FieldInfo> StoredFields =>
        typeof(EngineSettings).GetFields().Where(each => each.Name != nameof(EngineSettings.carName));

    /// <summary>By position: the file is expected to number its cars from 0 without gaps.</summary>
    public EngineSettings? GetSettingsByCarID(int carID) => engines.ElementAtOrDefault(carID);

    /// <summary>The car's entry whatever its position, also one first saved in this run.</summary>
    public EngineSettings? GetSettingsByCarName(string carName) =>
        table
            .Dictionaries.Where(car => car.Key == carName)
            .Select(car => Read(car.Key, car.Value))
            .FirstOrDefault();

    public void SetEngineSoundSettings(EngineSettings engineSettings)
    {
        var entry = new PropertyList();
        foreach (var setting in StoredFields)
        {
            // Numbers, int or float, are stored as float: a GearCount of 7 goes in as 7f and comes
            // back through Integer.
            object? value = setting.GetValue(engineSettings);
            if (value is string text)
                entry.Set(setting.Name, text);
            else
                entry.Set(setting.Name, Convert.ToSingle(value));
        }
        // Set under the car's name before the write, so an entry first saved now is found by name
        // without reading the file again.
        table.Set(engineSettings.carName, entry);
        table.Write(engineSoundSettingsFile);
    }

    /// <summary>
    /// Makes a new object on each call, so records got by name are separate from those in engines.
    /// </summary>
    static EngineSettings Read(string carName, PropertyList entry)
    {
        var settings = new EngineSettings { carName = carName };
        foreach (var setting in StoredFields)
        {
            // The initial value, not the file, picks the reader. A string field must therefore
            // start non-null: null would fall to the last arm and be read as a number.
            object value = setting.GetValue(settings) switch
            {
                string => entry.Text(setting.Name),
                int => entry.Integer(setting.Name),
                _ => entry.Real(setting.Name),
            };
            setting.SetValue(settings, value);
        }
        return settings;
    }

    /// <summary>One car's settings. The fields' names are the file's keys.</summary>
    public sealed class EngineSettings : IComparable<EngineSettings>
    {
        public string carName = "unknown car";
        /// <summary>
        /// Stored in the entry, unlike carName, but kept out of the window's rows.
        /// </summary>
        public int carID;

        public string EngineAudio = "8000-clickfix.wav";
        public float EngineIdleRPM = 1000;
        public float EngineGearDownRPM = 7000;
        public float EngineGearUpRPM = 10000;
        public float EngineMaxRPM = 17000;
        public int GearCount = 7;
        public float TransmissionRatio = 13.6f;
        public float EngineGearUpSpeed = 17;
        public float EngineGearDownSpeed = 25;
        public float EngineAudioIdlePitch = 0.25f;
        public float EngineAudioMaxPitch = 1.68f;
        public float EngineAudioIdleVolume = 0.4f;
        public float EngineAudioMaxVolume = 0.55f;

        public string EngineExtraAudio = "turbo.wav";
        public float EngineExtraMinRPM = 5000;
        public float EngineExtraMaxRPM = 8000;
        public float EngineExtraMinPitch = 0.8f;
        public float EngineExtraMaxPitch = 1.5f;
        public float EngineExtraMinVolume = 0.03f;
        public float EngineExtraMaxVolume = 1;

        public string TransmissionAudio = "gearwhine.wav";
        public float TransmissionMinRPM;
        public float TransmissionMaxRPM = 17500;
        public float TransmissionMinPitch = 0.2f;
        public float TransmissionMaxPitch = 1.1f;
        public float TransmissionMinVolume = 0.1f;
        public float TransmissionMaxVolume = 0.2f;

        public string VelocityAudio = "wind_ext.wav";
        public float VelocityMin = 3;
        public float VelocityMax = 40;
        public float VelocityMinPitch = 0.5f;
        public float VelocityMaxPitch = 1;
        public float VelocityMinVolume;
        public float VelocityMaxVolume = 0.25f;

        public string SkidAudio = "skid loop 4.aiff";
        public float SkidMin = 0.2f;
        public float SkidMax = 0.6f;
        public float SkidMaxVolume = 1;
        /// <summary>
        /// The default pitch falls from 1.1 to 1, so Min is not always the lesser number.
        /// </summary>
        public float SkidMinPitch = 1.1f;
        public float SkidMaxPitch = 1;

        public string OffroadAudio = "gravel loop 1.aiff";
        public float OffroadSilent = 0.02f;
        public float OffroadMin = 1;
        public float OffroadMax = 10;
        public float OffroadMinPitch = 0.3f;
        public float OffroadMaxPitch = 2;
        public float OffroadMinVolume = 0.3f;
        public float OffroadMaxVolume = 0.8f;

        public string WheelBumpAudio = "tire impact mid.aiff";
        public float BumpMinForce = 3000;
        public float BumpMaxForce = 15000;
        public float BumpMinVolume = 0.4f;
        public float BumpMaxVolume = 0.8f;

        public string BodyDragAudio = "scrape loop 8.aiff";
        public string BodyDragOffroadAudio = "scrape loop 8.aiff";
        public float DragSilent = 0.01f;
        public float DragMin = 2;
        public float DragMax = 20;
        public float DragMinPitch = 0.9f;
        public float DragMaxPitch = 1;
        public float DragMinVolume = 0.9f;
        public float DragMaxVolume = 1;

        public string BodyImpactAudio = "hood impact 8a.aiff";
        public string BodyImpactOffroadAudio = "hood impact 7.wav";
        public float ImpactMin = 0.1f;
        public float ImpactMax = 10;
        public float ImpactMinPitch = 0.3f;
        public float ImpactMaxPitch = 0.6f;
        public float ImpactRandomPitch = 0.1f;
        public float ImpactMinVolume = 0.8f;
        public float ImpactMaxVolume = 1;
        public float ImpactRandomVolume = 0.1f;

        public string BodyScratchAudio = "metal scratch.aiff";
        public float ScratchMin = 2;
        public float ScratchRandom = 0.02f;
        public float ScratchInterval = 0.2f;
        public float ScratchMinPitch = 0.7f;
        public float ScratchMaxPitch = 1.1f;
        public float ScratchMinVolume = 0.9f;
        /// <summary>
        /// The last of the 80 fields: in declared order it is row 21 of the third window, at y 450.
        /// The buttons there begin at 490, so one more row fits.
        /// </summary>
        public float ScratchMaxVolume = 1;

        /// <summary>
        /// A null counts as smaller, as is usual in .NET. Equal ids keep the order of the table,
        /// since Order is stable.
        /// </summary>
        public int CompareTo(EngineSettings? other) => other is null ? 1 : carID.CompareTo(other.carID);
    }
}
