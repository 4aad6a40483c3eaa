/*
 * Builds physics2.json, with one row for each car of the ladder. Row gets the car's Handling and
 * joins the key-value groups that the methods below it make, then rounds them and turns them into
 * a dictionary. What differs between cars comes from Handling; the rest is the same for all of
 * them. Several values depend on one another through the constants, such as the springs on the
 * downforce and the aids on the grip scale, so change the constant rather than a single cell.
 */
namespace Darodo.Tables;

/// <summary>Writes every car's vehicle parameters. The keys' odd spellings are the server's.</summary>
sealed class PhysicsTable : ITableGenerator
{
    /// <summary>
    /// Here it only enters the spring rate: a higher figure gives stiffer springs, which hold the
    /// same sag under the greater load.
    /// </summary>
    const double Downforce = 15000; // newtons, from the stabiliser
    const double Sag = 0.13; // metres at rest; the chassis is built around it

    // Oil sets every grip factor to 0.9, so they must lie well above that. The road's own grip is the inverse of this.
    const double GripScale = 5;
    /// <summary>
    /// Also sets the torque: for the same power, a lower figure gives more of it.
    /// </summary>
    const int PeakPowerRpm = 5400;

    // They must suit the speed upgrades, whose final drive runs from 10 down to 6.
    static readonly double[] Gears = [1.2, 0.87, 0.67, 0.54, 0.44];

    public void Generate(TableSet tables) =>
        tables.Add("physics2.json", new { physics = CarLadder.All.Select(Row) });

    static Dictionary<string, object> Row(CarModel car)
    {
        var handling = Handling.Of(car);
        (string Key, object Value)[] cells =
        [
            ("car", "car_" + car.Name),
            .. Body(handling),
            .. Engine(handling),
            .. Suspension(handling),
            .. Tyres(handling),
            .. Aids(),
            .. Controls(handling),
        ];
        // ToDictionary throws on a repeated key, so no two groups may write the same one. Only
        // doubles are rounded; whole numbers and strings pass as they are.
        return cells.ToDictionary(
            cell => cell.Key,
            cell => cell.Value is double real ? Math.Round(real, 4) : cell.Value
        );
    }

    static (string, object)[] Body(Handling car) =>
        [
            ("vehicleweight", car.Weight),
            ("weightrepartitionfront", 0), // read as a whole number but used as a share; 0 means "measure it"
            ("dragcoefficient", 0.32),
            ("dragarea", car.DragArea),
        ];

    static (string, object)[] Engine(Handling car)
    {
        // Power per tonne times weight in kilograms, over 1000, with the fraction cut off. The
        // balanced kind gets 360 * 1400 / 1000 = 504, the heavy one 586 from 586.5.
        int power = (int)(car.PowerPerTonne * car.Weight / 1000);
        // Torque in newton metres from CV and revolutions per minute. For 504 CV at 5400 it is
        // about 655.8; the maximum, 15% higher, is written as 754.
        double torqueAtPeakPower = 7026.0 * power / PeakPowerRpm;
        // The gear count and the keys gear1ratio, gear2ratio and so on both come from Gears, so
        // they agree when a gear is added or removed.
        return
        [
            ("powermultiplier", 0.9),
            ("maxpower", power),
            ("maxpowerrpm", PeakPowerRpm),
            ("maxtorque", (int)(1.15 * torqueAtPeakPower)),
            ("maxtorquerpm", 3000),
            ("enginefriction", 0.15),
            ("engineinertia", 0.2),
            ("revlimiter", "yes"),
            ("enginecanstall", "no"),
            ("typeofdrive", "awd"),
            ("differentiallockcoefficient", 80),
            ("finaldriveratio", 10),
            ("reversegearratio", -2.2),
            ("numberofgears", Gears.Length),
            .. Gears.Select((ratio, index) => ($"gear{index + 1}ratio", (object)ratio)),
            ("automatictransmission", "yes"),
            ("automaticclutch", "yes"),
            ("automaticreverse", "yes"),
        ];
    }

    static (string, object)[] Suspension(Handling car)
    {
        // Each wheel carries a quarter of the weight and downforce, and the spring must hold that
        // at Sag. At 1400 kg it is (13734 + 15000) / 4 / 0.13, rounded to 55258 newtons per metre.
        // A heavier car gets stiffer springs and so sits at the same height.
        double spring = Math.Round((car.Weight * 9.81 + Downforce) / 4 / Sag);
        // Critical damping is twice the root of spring rate times the mass on the wheel, so 0.9 of
        // the root is 0.45 of critical. At 1400 kg this gives 3958, and rebound is an eighth more.
        // It follows the spring, so a change to Sag or Downforce alters it too.
        double damper = Math.Round(0.9 * Math.Sqrt(spring * car.Weight / 4));
        return
        [
            .. BothAxles("suspensiontravel", 0.25),
            ("frontsuspensionstiffness", spring),
            ("rearsuspenssionstiffness", spring),
            .. BothAxles("bumpdumping", damper),
            .. BothAxles("rebounddumping", 1.125 * damper),
            ("frontfastbumpfactor", 0.3),
            ("frontfastreboundfactor", 0.3),
            ("frontantirollstiffness", 15000),
            ("rearantirollstiffness", 10000),
            .. BothAxles("camber", 0),
            ("frontcaster", 3),
            ("frontwheelssteeeringangle", 22),
            ("rearwheelssteeringangle", 0),
        ];
    }

    /// <summary>
    /// Grips are given as shares and multiplied by GripScale. A balanced car of grade 0 gets 5 *
    /// 0.54 = 2.7 sideways at the front and 5 * 0.84 = 4.2 at the rear. Brake torque grows with
    /// weight: 1820 at 1400 kg.
    /// </summary>
    static (string, object)[] Tyres(Handling car) =>
        [
            // These pull hardest, which gets a car off the slippery grid before it counts as stuck.
            ("tyrestypefront", "truck_front"),
            ("tyrestyperear", "truck_rear"),
            .. BothAxles("tirespressure", 400), // softer tyres answer late, and the car weaves at speed
            ("frontforwardgrip", GripScale * 0.85),
            ("rearforwardgrip", GripScale * 0.85),
            ("frontsidewaysgrip", GripScale * car.Grip),
            ("rearsidewaysgrip", GripScale * (car.Grip + car.RearGripMargin)),
            .. BothAxles("maximumbraketorque", 1.3 * car.Weight),
            ("brakebalancefront", 0.65),
        ];

    /// <summary>
    /// Overall strength is divided by GripScale while the cog and torque helpers are multiplied by
    /// it, so their products with it stay 0.3 and 0.06 whatever the scale. With a scale of 5, the
    /// three are 0.06, 5 and 1.
    /// </summary>
    static (string, object)[] Aids() =>
        [
            ("abs", "yes"),
            ("tsc", "no"),
            ("esp", "yes"),
            ("steerassistance", "no"),
            ("steercorrectionfactor", 2),
            ("arcademode", "yes"),
            ("minimumvelocity", 35),
            ("overallstrength", 0.3 / GripScale),
            ("coghelperstrength", GripScale),
            ("torquehelperstrength", 0.2 * GripScale),
            ("griphelperstrength", 1),
        ];

    /// <summary>
    /// Only the player's time to turn the wheel depends on the kind of car.
    /// </summary>
    static (string, object)[] Controls(Handling car) =>
        [
            ("timetofullyengangethrottle", 0.1),
            ("timetofullyreleasethrottle", 0.05),
            ("timetofullyengangebreaks", 0.15),
            ("timetofullyreleasebreaks", 0.08),
            ("timetofullyturnsteeringwheel", 0.1),
            ("timetofullyturnreleasewheel", 0.1),
            ("playertimetofullyturnsteeringwheel", car.SteerSeconds),
            ("playertimetofullyturnreleasewheel", 0.08),
            ("turnsteeringwheelslowdownfactor", 0.012),
            ("releasesteeringwheelslowdownfactor", 0.005),
            ("linearity", 1),
            ("deadzone", 0.02),
            ("sensitivity", 0.9),
            ("sensitivityatspeed", 0.2),
        ];

    /// <summary>
    /// For values that are equal front and rear and whose keys differ only in that prefix. Keys
    /// that are spelled differently for the two axles, such as the suspension stiffness, must be
    /// written out.
    /// </summary>
    static (string, object)[] BothAxles(string key, object value) =>
        [("front" + key, value), ("rear" + key, value)];
}
