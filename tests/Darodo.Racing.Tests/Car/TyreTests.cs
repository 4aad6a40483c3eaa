/*
 * Checks what tyres do on changing ground: the noise they make, how a puncture lowers a corner of
 * the car, and the dirt they keep. Each test brings the car up to speed, then alters the road's
 * first material, a wheel's flag or the velocity in place, and reads the wheels or the sounds
 * after a short run.
 */
using SurfaceType = Darodo.Racing.KCCarDynamics.SurfaceType;

namespace Darodo.Racing.Tests.Car;

public sealed class TyreTests : ProvingGround
{
    [Theory]
    [InlineData(SurfaceType.track, true, false)]
    [InlineData(SurfaceType.grass, false, true)]
    [InlineData(SurfaceType.oil, false, false)]
    public void Sliding_tyres_squeal_on_the_track_rumble_on_grass_and_are_silent_on_oil(
        SurfaceType ground,
        bool squeals,
        bool rumbles
    )
    {
        DriveAt(80);
        var sounds = Listen();
        Dynamics.physicMaterials[0].surfaceType = ground;
        Body.Velocity += Car.Right * 15;
        Run(0.1f);

        bool IsHeard(SoundClip clip) => SourceOf(sounds, clip) is { IsPlaying: true, Volume: > 0.1f };
        // Proves that the tyres are sliding in each case, so silence on oil does not come from a
        // lack of slip.
        Assert.InRange(Dynamics.SlipVelo(), 8, 25);
        Assert.Equal((squeals, rumbles), (IsHeard(CarSounds.Skid), IsHeard(CarSounds.RollingNoiseGrass)));
    }

    [Fact]
    public void A_punctured_tyre_lowers_its_corner_onto_the_rim()
    {
        DriveAt(30);
        var flat = Dynamics.axles.frontAxle.leftWheel!;
        var whole = Dynamics.axles.frontAxle.rightWheel!;
        flat.tirePuncture = true;
        Run(1);
        Assert.Equal((true, false), (flat.rimScraping, whole.rimScraping));
        // The flat wheel has to sit 1.5 to 10 cm lower than the whole one.
        Assert.InRange(whole.Node.Position.Y - flat.Node.Position.Y, 0.015f, 0.1f);
    }

    [Fact]
    public void Dirt_stays_on_a_tyre_that_has_touched_it()
    {
        DriveAt(30);
        var road = Dynamics.physicMaterials[0];
        road.surfaceType = SurfaceType.offroad;
        road.isDirty = true;
        Run(0.1f);
        road.surfaceType = SurfaceType.track;
        road.isDirty = false;
        Run(0.1f);
        Assert.All(Dynamics.axles.allWheels, wheel => Assert.Equal(SurfaceType.offroad, wheel.surfaceType));
    }
}
