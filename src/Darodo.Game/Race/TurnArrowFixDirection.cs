namespace Darodo.Game;

/// <summary>A sign before a bend.</summary>
public sealed class TurnArrowFixDirection : Component
{
    // TODO(features): everything but what the race hub needs.
    public static void DirectArrows(bool direct) { }
}
