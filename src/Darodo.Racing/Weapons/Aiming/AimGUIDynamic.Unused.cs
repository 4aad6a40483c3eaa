namespace Darodo.Racing;

public sealed partial class AimGUIDynamic
{
    public static AimGUIDynamic? Instance => instance;
}
