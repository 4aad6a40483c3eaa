namespace Darodo.Engine;

/// <summary>The six callbacks about touching colliders.</summary>
enum TouchEvent
{
    ContactBegan,
    ContactHeld,
    ContactEnded,
    TriggerBegan,
    TriggerHeld,
    TriggerEnded,
}
