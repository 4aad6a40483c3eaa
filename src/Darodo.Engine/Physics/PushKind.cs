namespace Darodo.Engine;

/// <summary>How the vector handed to a <see cref="RigidBody"/> is to be read.</summary>
public enum PushKind
{
    /// <summary>Newtons, acting for one step.</summary>
    Force,

    /// <summary>Newton-seconds.</summary>
    Impulse,

    /// <summary>Metres per second squared for one step, whatever the mass.</summary>
    Acceleration,

    /// <summary>Metres per second, whatever the mass.</summary>
    VelocityChange,
}
