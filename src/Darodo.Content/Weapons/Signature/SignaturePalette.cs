/*
 * Gives one colour per signature weapon, read by the models for paint and light and by the effects
 * for flares, sparks and smoke, so that a change here recolours a weapon's device and its effects
 * together.
 */
namespace Darodo.Content;

/// <summary>Each signature weapon's own colour.</summary>
static class SignaturePalette
{
    public static readonly Color Sound = Color.Hex(0x3f8cff);
    public static readonly Color Skull = Color.Hex(0x58ff3a);
    public static readonly Color Spike = Color.Hex(0xff1c0c);
    public static readonly Color Bolt = Color.Hex(0xffee30);
    public static readonly Color Balm = Color.Hex(0x12e6c0);
    public static readonly Color Claw = Color.Hex(0xffa51e);
    public static readonly Color Phantom = Color.Hex(0xa060ff);
    public static readonly Color Rocket = Color.Hex(0xff5a14);
    public static readonly Color Wall = Color.Hex(0xff3fb4);
    public static readonly Color Drone = Color.Hex(0x30e0ff);
}
