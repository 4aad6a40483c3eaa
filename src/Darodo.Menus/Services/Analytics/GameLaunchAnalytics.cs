namespace Darodo.Menus;

/// <summary>Opens the analytics session, and describes the machine once in an installation.</summary>
public sealed class GameLaunchAnalytics : AnalyticsReporter
{
    protected override void OnStart()
    {
        analyticsClient.OpenSession();
        if (LocalSettings.Int(ShippedToPersistentCopy.FirstLaunchKey) <= 0)
        {
            SignedSettings.Set(ShippedToPersistentCopy.FirstLaunchKey, 1);
            SendEvent("milestone", "app_start");
            Describe(Hardware.Current);
        }
        SendScreen("screen_app_start");
    }

    void Describe(Hardware machine)
    {
        SendEvent("tech_stats", "device_model", machine.Model);
        SendEvent("tech_stats", "graphics_device_name", machine.GraphicsName);
        SendEvent("tech_stats", "graphics_device_vendor", machine.GraphicsVendor);
        SendEvent("tech_stats", "ram_amount", $"{machine.MemoryMegabytes}");
        SendEvent("tech_stats", "graphics_memory_amount", "0"); // core OpenGL does not tell
    }
}
