using System.Globalization;

namespace Darodo.Career;

/// <summary>Makes the whole process read and write numbers and dates the same way on every system.</summary>
public static class InvariantCultureBoot
{
    /// <summary>Runs once at start-up, before the first scene loads.</summary>
    public static void Apply()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
    }
}
