namespace Darodo.Engine;

/// <summary>One finger on the screen, in screen pixels.</summary>
public readonly record struct Touch(int Finger, TouchStage Stage, Vector2 Position, Vector2 Delta = default);
