/*
 * Gives read-only access to the static instance field, which can be null.
 */
namespace Darodo.Game;

public sealed partial class AimGUIDynamic
{
    public static AimGUIDynamic? Instance => instance;
}
