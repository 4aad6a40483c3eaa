using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>How a window lies on the desktop. It is kept in a file of its own, since the window opens before the game does.</summary>
/// <param name="Width">Of the window when it fills neither the screen nor the desktop; so is the height.</param>
public sealed record WindowPlace(int Width, int Height, bool IsMaximised = false, bool IsFullScreen = false)
{
    public const int LeastWidth = 640;
    public const int LeastHeight = 360;

    const string FileName = "window.json";
    const float ShareOfDesktop = 0.8f;

    /// <summary>As the last window was left, if one was.</summary>
    public static WindowPlace? Load(string home)
    {
        var stored = Read(Path.Combine(home, FileName));
        return stored.IsObject
            ? new(
                stored["width"].Int,
                stored["height"].Int,
                stored["maximised"].Bool,
                stored["full_screen"].Bool
            )
            : null;
    }

    public void Save(string home)
    {
        var stored = new Json
        {
            ["width"] = Width,
            ["height"] = Height,
            ["maximised"] = IsMaximised,
            ["full_screen"] = IsFullScreen,
        };
        try
        {
            AtomicFile.Write(Path.Combine(home, FileName), stored.ToIndentedString());
        }
        catch (IOException error)
        {
            Log.Warning($"Could not remember the window's size: {error.Message}");
        }
    }

    static Json Read(string path)
    {
        try
        {
            return File.Exists(path)
                ? Json.ParseOrAbsent(HeldFiles.WaitOut(() => File.ReadAllText(path)))
                : Json.Absent;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not read the window's size: {error.Message}");
            return Json.Absent;
        }
    }

    /// <summary>A remembered window, no larger than the desktop is today, or one that suits the desktop.</summary>
    internal static unsafe WindowPlace Fit(WindowPlace? remembered)
    {
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop))
            return remembered ?? new(1280, 720);
        if (remembered is null)
        {
            float height = ShareOfDesktop * Math.Min(desktop.h, desktop.w / Screen.Aspect);
            remembered = new(Maths.Round(height * Screen.Aspect), Maths.Round(height));
        }
        return remembered with
        {
            Width = Math.Clamp(remembered.Width, LeastWidth, Math.Max(desktop.w, LeastWidth)),
            Height = Math.Clamp(remembered.Height, LeastHeight, Math.Max(desktop.h, LeastHeight)),
        };
    }
}
