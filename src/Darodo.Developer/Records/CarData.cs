/*
 * Holds the values that CarModification edits and stores as XML, with no logic of its own. Its
 * initialisers double as the window's defaults, since f_btnDefault simply makes a new CarData. The
 * friction and suspension groups are structs held in fields, which lets the window pass a number
 * inside them by reference and change it in place.
 */
namespace Darodo.Developer;

/// <summary>The older tuning record of a car. The fields' names and order are its file's.</summary>
public sealed class CarData
{
    /// <summary>
    /// new() is needed: it runs the struct's initialisers, while default would leave its numbers at
    /// 0.
    /// </summary>
    public Forward_Wheel_Friction_Grip _forwWheelFricGrip = new();
    public Forward_Wheel_Friction_Drift _forwWheelFricDrift = new();
    public Sideways_Wheel_Friction_Grip _sideWheelFricGrip = new();
    public Sideways_Wheel_Friction_Drift _sideWheelFricDrift = new();
    public Suspencion _suspencion = new();
    /// <summary>
    /// These three start at 0 and have no row in the window, which edits the spring, damper and
    /// target inside _suspencion.
    /// </summary>
    public float _suspencionSpring;
    public float _suspencionSpringDumper;
    public float _suspencionTargetPosition;
    public float _steerMax = 45;
    public float _motorMax = 16;
    public float _brakeMax = 2.7f;
    public float _autoSteerLevel = 0.5f;
    public bool _autoMotorMax = true;
    public bool _autoBraseMax = true;
    public float _antiRollLevel = 0.64f;
    public float _motorPerfPeak = 12;
    public float _motorForceFactor = 2;
    public float _motorBalance = 1;
    public float _brakeForceFactor = 1.8f;
    public float _brakeBalance = 0.5f;
    public float _sidewayDriftFriction = 1;
    public float _staticFrictionMax = 2000;
    public float _frontSidewayGrip = 1;
    public float _rearSidewayGrip = 1.25f;
    public float _airDrag = 8;
    public float _frictionDrag = 16;
    public float _rollingFrictionDrag = 0.05f;
    public bool _tractionV3 = true;
    public float _maxSpeed = 100;
    public float _mass = 2250;
    public bool Auto_ABS_TC_ESP = true;

    /// <summary>
    /// The empty parameter list declares the constructor that C# asks for when a struct's fields
    /// have initialisers.
    /// </summary>
    public struct Forward_Wheel_Friction_Grip()
    {
        public float grip = 1000;
        public float gripRange;
    }

    public struct Forward_Wheel_Friction_Drift()
    {
        public float drift = 1000;
        public float driftRange = 10;
    }

    public struct Sideways_Wheel_Friction_Grip()
    {
        public float grip = 1100;
        public float gripRange = 4;
    }

    public struct Sideways_Wheel_Friction_Drift()
    {
        public float drift = 370;
        public float driftRange;
    }

    public struct Suspencion()
    {
        public float _mass = 1;
        public float _radius = 0.34f;
        public float _distanceF = 24;
        public float _distanceR = 24;
        public float _spring = 9000;
        public float _damper = 300;
        public float _targetPos;
    }
}
