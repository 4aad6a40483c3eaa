/*
 * Loads engine sound parameters from a property list and offers them by car name. The first use of
 * Instance reads the whole file, building one EngineSoundParameters per car, which in turn builds
 * and sorts its GearParameters. Later calls search the list already in memory.
 */
namespace Darodo.Spare;

/// <summary>The developer's table of which stretch of an engine recording each car's gears play.</summary>
public sealed class EngineSoundController
{
    public const string engineSoundInfo = "CarEngineParameters.plist";

    /// <summary>
    /// Stays null if construction throws, so the next use of Instance reads the file again.
    /// </summary>
    static EngineSoundController? instance;

    readonly List<EngineSoundParameters> engines =
    [
        .. PropertyList.Read(engineSoundInfo).Dictionaries.Select(car => new EngineSoundParameters(car.Value)),
    ];

    /// <exception cref="InvalidDataException">The file is malformed.</exception>
    public static EngineSoundController Instance => instance ??= new();

    /// <summary>
    /// The name must match exactly, case included; null means that the table has no such car.
    /// </summary>
    public EngineSoundParameters? GetEngineByCarName(string carName) =>
        engines.Find(engine => engine.carName == carName);

    public sealed class EngineSoundParameters
    {
        public readonly string carName;
        public readonly int numberOfGears;
        /// <summary>
        /// In gear order whatever the order in the file, because the constructor sorts by
        /// GearParameters.CompareTo.
        /// </summary>
        public readonly List<GearParameters> gears;

        internal EngineSoundParameters(PropertyList car)
        {
            carName = car.Text("CarName");
            numberOfGears = car.Integer("NumberOfGears");
            gears =
            [
                .. car.Dictionary("Gears").Dictionaries.Select(gear => new GearParameters(gear.Value)).Order(),
            ];
        }
    }

    /// <summary>Sorts as reverse, neutral, then the forward gears.</summary>
    public sealed class GearParameters : IComparable<GearParameters>
    {
        public readonly string type;
        public readonly float minSpeed;
        public readonly float maxSpeed;
        public readonly float trackStart;
        public readonly float trackEnd;
        public readonly float minPitch;
        public readonly float maxPitch;
        public readonly float trackFadingSpeed;
        public readonly int audioMarkerLength;
        public readonly float fakeFraction;
        public readonly float fakeFractionSpeed;

        /// <summary>
        /// A long, so that reverse and neutral can lie below even the smallest int that a numbered
        /// gear may have.
        /// </summary>
        readonly long rank;

        internal GearParameters(PropertyList gear)
        {
            type = gear.Text("Type");
            minSpeed = gear.Real("MinSpeed");
            maxSpeed = gear.Real("MaxSpeed");
            trackStart = gear.Real("TrackStart");
            trackEnd = gear.Real("TrackEnd");
            minPitch = gear.Real("MinPitch");
            maxPitch = gear.Real("MaxPitch");
            trackFadingSpeed = gear.Real("TrackFadingSpeed");
            audioMarkerLength = gear.Integer("AudioMarkerLength");
            fakeFraction = gear.Real("FakeFraction");
            fakeFractionSpeed = gear.Real("FakeFractionSpeed");
            // Numbers are compared as numbers, not as text: types "10", "N", "2", "R" sort as R,
            // N, 2, 10. Any other type stops the loading of the whole table.
            rank = type switch
            {
                "R" => long.MinValue,
                "N" => long.MinValue + 1,
                _ when int.TryParse(type, out int number) => number,
                _ => throw new InvalidDataException($"A gear's type must be R, N or a number, not \"{type}\"."),
            };
        }

        public int CompareTo(GearParameters? other) => other is null ? 1 : rank.CompareTo(other.rank);
    }
}
