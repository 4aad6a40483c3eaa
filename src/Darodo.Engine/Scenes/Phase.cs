namespace Darodo.Engine;

/// <summary>The callbacks that come round again and again.</summary>
enum Phase
{
    PhysicsStep,
    Frame,
    LateFrame,
    EndOfFrame,
    DebugGui,
}
