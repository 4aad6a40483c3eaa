/*
 * Holds the driving parameters of each car, read from physics2.json. Init builds one Physics per
 * row, whose field initializers translate names into enums, "yes" into true and the numbered gear
 * keys into an array. GetCarPhysics then looks a car up by its number. Names that are not
 * recognised fall back to a default instead of failing, while Rehearse, through DemandKnownNames,
 * refuses a table whose gears do not add up.
 */
namespace Darodo.Career;

/// <summary>The vehicle parameters of every car model.</summary>
public sealed class CarPhysics : BalanceTable<CarPhysics>
{
    /// <summary>
    /// Empty until Init has run, and GetCarPhysics throws while it is. If two rows name the same
    /// car, the first one is used.
    /// </summary>
    Physics[] carPhysics = [];

    /// <summary>
    /// The new array is complete before it is assigned, so a row that fails to read leaves the
    /// previous cars in place.
    /// </summary>
    public override void Init() =>
        carPhysics = [.. TableFile.Read("physics2.json")["physics"].Select(row => new Physics(row))];

    /// <summary>A car without a row drives like the first.</summary>
    public Physics GetCarPhysics(int carID) =>
        carPhysics.Length > 0
            ? carPhysics.FirstOrDefault(row => (int)row.carID == carID, carPhysics[0])
            : throw new InvalidDataException("physics2.json holds no cars.");

    /// <summary>
    /// Called by Rehearse on a spare table only. A read through Instance does not make this check.
    /// </summary>
    protected override void DemandKnownNames()
    {
        // The ratios stop at the first missing key, so a car with six gears but no gear4ratio has
        // three ratios, and 6 > 3 rejects the table.
        if (carPhysics.Any(car => car.numberOfGears < 1 || car.numberOfGears > car.gearRation.Length))
            throw new InvalidDataException("A car has no gears, or one without a ratio.");
    }

    /// <summary>
    /// Compares with the game's own car names, ignoring case. None is skipped so that its name
    /// cannot match, and a name that matches no car gives the enum's zero value.
    /// </summary>
    static CarIDs CarNamed(string name) =>
        Enum.GetValues<CarIDs>()
            .FirstOrDefault(car =>
                car != CarIDs.None
                && name.Equals(EnumHandler.Get_CarName_ByID(car), StringComparison.OrdinalIgnoreCase)
            );

    /// <summary>
    /// Case matters here: "awd" gives all-wheel drive, but "AWD" falls through to rear-wheel drive.
    /// </summary>
    static Transmissions Drive(string name) =>
        name switch
        {
            "awd" => Transmissions.AWD,
            "fwd" => Transmissions.FWD,
            _ => Transmissions.RWD,
        };

    /// <summary>
    /// The name must be a member of Tires and end with the suffix of its axle. Otherwise the
    /// competition tyre of that axle is used: a name ending in "_rear" gives competition_front on
    /// the front axle. Tires must therefore keep both competition members, or Enum.Parse throws.
    /// </summary>
    static Tires Tyres(string name, string axle) =>
        Enum.Parse<Tires>(
            name.EndsWith(axle) && Enum.IsDefined(typeof(Tires), name) ? name : "competition" + axle
        );

    /// <summary>One car's row. The keys' odd spellings are the server's.</summary>
    public readonly struct Physics(Json row)
    {
        /// <summary>
        /// The initializers copy everything out of the row once, so the struct does not hold on to
        /// the Json. They do not depend on each other's order.
        /// </summary>
        public readonly CarIDs carID = CarNamed(row["car"].Text);
        /// <summary>
        /// Keeps the text as sent, even when CarNamed finds no car for it.
        /// </summary>
        public readonly string name = row["car"].Text;

        public readonly float powerMultiplier = row["powermultiplier"].Float;
        public readonly int maxPower = row["maxpower"].Int;
        public readonly int maxPowerRPM = row["maxpowerrpm"].Int;
        public readonly int maxTorque = row["maxtorque"].Int;
        public readonly int maxTorqueRPM = row["maxtorquerpm"].Int;
        public readonly float engineFriction = row["enginefriction"].Float;
        public readonly float engineInertia = row["engineinertia"].Float;
        /// <summary>
        /// Here and in the other switches only the exact text "yes" turns something on; "Yes" or
        /// "true" leaves it off.
        /// </summary>
        public readonly bool revLimiter = row["revlimiter"].Text == "yes";
        public readonly bool engineCanStall = row["enginecanstall"].Text == "yes";
        public readonly float differentialLock = row["differentiallockcoefficient"].Float;

        public readonly Transmissions typeOfDrive = Drive(row["typeofdrive"].Text);
        public readonly int numberOfGears = row["numberofgears"].Int;
        public readonly float finalDriveRatio = row["finaldriveratio"].Float;
        public readonly float reverseGearRatio = row["reversegearratio"].Float;
        /// <summary>
        /// Index 0 holds gear1ratio, so gear n is at n - 1. Reading stops at the first gap, which
        /// keeps later ratios from sliding into a lower gear's place. A count of 0 gives an empty
        /// array, and a negative one makes Range throw while the row is being read.
        /// </summary>
        public readonly float[] gearRation =
        [
            .. Enumerable
                .Range(1, row["numberofgears"].Int)
                .Select(gear => row[$"gear{gear}ratio"])
                .TakeWhile(ratio => ratio.Exists)
                .Select(ratio => ratio.Float),
        ];

        public readonly float frontSuspTravel = row["frontsuspensiontravel"].Float;
        public readonly float frontSuspStiff = row["frontsuspensionstiffness"].Float;
        public readonly float frontBumpDump = row["frontbumpdumping"].Float;
        public readonly float frontReboundDump = row["frontrebounddumping"].Float;
        public readonly float frontAntirollStiff = row["frontantirollstiffness"].Float;
        public readonly float frontCamber = row["frontcamber"].Float;
        public readonly float frontCaster = row["frontcaster"].Float;
        public readonly float frontFastBumpFactor = row["frontfastbumpfactor"].Float;
        public readonly float frontFastReboundFactor = row["frontfastreboundfactor"].Float;
        /// <summary>
        /// The key has three e's in a row, unlike the rear one below; tidying it would make the
        /// lookup miss.
        /// </summary>
        public readonly float frontWSteeringAngle = row["frontwheelssteeeringangle"].Float;
        public readonly float rearWSteeringAngle = row["rearwheelssteeringangle"].Float;

        public readonly float rearSuspTravel = row["rearsuspensiontravel"].Float;
        public readonly float rearSuspStiff = row["rearsuspenssionstiffness"].Float;
        public readonly float rearBumpDump = row["rearbumpdumping"].Float;
        public readonly float rearReboundDump = row["rearrebounddumping"].Float;
        public readonly float rearAntiRollStiff = row["rearantirollstiffness"].Float;
        public readonly float rearCamber = row["rearcamber"].Float;

        public readonly float frontMaxBrakeTorque = row["frontmaximumbraketorque"].Float;
        public readonly float rearMaxBrakeTorque = row["rearmaximumbraketorque"].Float;
        public readonly float brakeBalanceFront = row["brakebalancefront"].Float;

        public readonly float frontForwdGrip = row["frontforwardgrip"].Float;
        public readonly float frontSideGrip = row["frontsidewaysgrip"].Float;
        public readonly float rearFowrdGrip = row["rearforwardgrip"].Float;
        public readonly float rearSideGrip = row["rearsidewaysgrip"].Float;
        public readonly float frontTirePressure = row["fronttirespressure"].Float;
        public readonly float rearTirePressure = row["reartirespressure"].Float;
        /// <summary>
        /// Each axle passes its own suffix, which keeps a rear tyre off the front wheels and the
        /// reverse.
        /// </summary>
        public readonly Tires tiresTypeFront = Tyres(row["tyrestypefront"].Text, "_front");
        public readonly Tires tiresTypeRear = Tyres(row["tyrestyperear"].Text, "_rear");

        public readonly int vehicleWeight = row["vehicleweight"].Int;
        public readonly int weightRepartitionFront = row["weightrepartitionfront"].Int;
        public readonly float dragCoef = row["dragcoefficient"].Float;
        public readonly float dragArea = row["dragarea"].Float;

        public readonly bool abs = row["abs"].Text == "yes";
        public readonly bool tsc = row["tsc"].Text == "yes";
        public readonly bool esp = row["esp"].Text == "yes";
        public readonly bool steerAssistance = row["steerassistance"].Text == "yes";
        public readonly bool autoTransmission = row["automatictransmission"].Text == "yes";
        public readonly bool autoClutch = row["automaticclutch"].Text == "yes";
        public readonly bool autoReverse = row["automaticreverse"].Text == "yes";
        public readonly float steerCorrectionCoef = row["steercorrectionfactor"].Int;

        public readonly bool arcadeMode = row["arcademode"].Text == "yes";
        public readonly float minVelocity = row["minimumvelocity"].Float;
        public readonly float overStrength = row["overallstrength"].Float;
        public readonly float coghelPerStrength = row["coghelperstrength"].Float;
        public readonly float torqueHelpStrength = row["torquehelperstrength"].Float;
        public readonly float gripHelpStrength = row["griphelperstrength"].Float;

        public readonly float timeToEngageThrottle = row["timetofullyengangethrottle"].Float;
        public readonly float timeToReleaseThrottle = row["timetofullyreleasethrottle"].Float;
        public readonly float timeToEngageBrakes = row["timetofullyengangebreaks"].Float;
        public readonly float timeToRealeaseBrakes = row["timetofullyreleasebreaks"].Float;
        public readonly float timeToTurnWheel = row["timetofullyturnsteeringwheel"].Float;
        public readonly float timeToReleaseWheel = row["timetofullyturnreleasewheel"].Float;
        /// <summary>
        /// The player has separate steering times, so tuning these leaves timeToTurnWheel and
        /// timeToReleaseWheel as they are.
        /// </summary>
        public readonly float playerTimeToTurnWheel = row["playertimetofullyturnsteeringwheel"].Float;
        public readonly float playerTimeToReleaseWheel = row["playertimetofullyturnreleasewheel"].Float;
        public readonly float turnSteerSlowDownCoef = row["turnsteeringwheelslowdownfactor"].Float;
        public readonly float releaseSteerSlowDownCoef = row["releasesteeringwheelslowdownfactor"].Float;

        public readonly float linearity = row["linearity"].Float;
        public readonly float sensitivity = row["sensitivity"].Float;
        public readonly float deadzone = row["deadzone"].Float;
        public readonly float sensitivityAtSpeed = row["sensitivityatspeed"].Float;
    }
}
