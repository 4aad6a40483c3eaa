/*
 * Checks vehicle formulas and the physics table by direct calls, without driving a car. Engines
 * and wheels are built on their own, and CalcValues runs before CalcEngineTorque is asked for a
 * value. The table test writes its own physics2.json and only then looks cars up by number.
 */
namespace Darodo.Racing.Tests.Car;

public sealed class VehicleFormulaTests : GameTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1250, 270)]
    [InlineData(2500, 360)]
    [InlineData(5000, 295.1f)]
    [InlineData(9000, 0)]
    public void The_engine_curve_passes_through_its_peaks(float rpm, float torque)
    {
        var engine = new KCDrivetrain();
        engine.CalcValues(1, setMaxPower: false);
        Assert.Equal(torque, engine.CalcEngineTorque(1, rpm), tolerance: 0.1f);
    }

    [Fact]
    public void A_measured_curve_is_interpolated_and_gives_the_engine_its_peaks()
    {
        var engine = new KCDrivetrain
        {
            engineTorqueFromFile = true,
            torqueRPMValuesLen = 3,
            torqueRPMValues = new float[,]
            {
                { 500, 100 },
                { 4000, 450 },
                { 7000, 150 },
            },
        };
        engine.CalcValues(1, setMaxPower: true);
        // 4500 is 500 of the 3000 rpm between the last two rows: 450 - 300 * 500 / 3000 = 400.
        // Beyond the last row, at 7500, the torque is 0.
        Assert.Equal(400, engine.CalcEngineTorque(1, 4500), tolerance: 0.1f);
        Assert.Equal(0, engine.CalcEngineTorque(1, 7500));
        Assert.Equal((450, 4000), (engine.maxTorque, engine.maxTorqueRPM));
    }

    [Fact]
    public void The_tyre_curve_is_odd_and_peaks_at_its_load_limit()
    {
        var wheel = new KCWheel();
        var forces = Enumerable
            .Range(0, 100)
            .Select(slip => wheel.CalcLongitudinalForce(4, slip / 100f))
            .ToList();
        Assert.Equal(6520, forces.Max(), tolerance: 5f);
        // Entry 30 is the force at a slip of 0.30, as the list steps by 0.01.
        Assert.Equal(-forces[30], wheel.CalcLongitudinalForce(4, -0.3f));
    }

    /// <summary>
    /// The rows fit linearity * x + (1 - linearity) * x³: an input of 0.5 at 1.5 gives 0.75 -
    /// 0.0625 = 0.6875. Full input stays full in the last row, even at a linearity of 2.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, 0, -0.125f)]
    [InlineData(0.5f, 1, 0.5f)]
    [InlineData(0.5f, 1.5f, 0.6875f)]
    [InlineData(-1, 2, -1)]
    public void Linearity_softens_or_sharpens_the_centre(float input, float linearity, float output) =>
        Assert.Equal(output, KCCarController.GetLinearValue(input, linearity), precision: 4);

    [Fact]
    public void The_physics_table_forgives_odd_rows()
    {
        WriteData(
            "physics2.json",
            """
            {"physics": [
              {"car": "car_panthera", "typeofdrive": "xwd", "revlimiter": "Yes", "tyrestypefront": "sport_rear"},
              {"car": "CAR_HACKER_PRO", "numberofgears": 2, "gear1ratio": 3, "gear2ratio": 1.5, "tyrestyperear": "truck_rear"}
            ]}
            """
        );
        // The answer to 99 bears Necrolancer's id, so an unmatched number gets an entry and not an
        // exception.
        var fallback = CarPhysics.Instance.GetCarPhysics(99);
        Assert.Equal(
            (CarIDs.Necrolancer, Transmissions.RWD, false, Tires.competition_front),
            (fallback.carID, fallback.typeOfDrive, fallback.revLimiter, fallback.tiresTypeFront)
        );
        var hacker = CarPhysics.Instance.GetCarPhysics((int)CarIDs.HackerPro);
        Assert.Equal([3, 1.5f], hacker.gearRation);
        Assert.Equal(Tires.truck_rear, hacker.tiresTypeRear);
    }
}
