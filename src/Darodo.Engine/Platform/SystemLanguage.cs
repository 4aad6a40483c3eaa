using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>The language that the user's system is set to.</summary>
public sealed class SystemLanguage : WorldSystem
{
    const string English = "en";

    // A stepped world must play the same on every machine.
    string code = World.Current.Options.Stepped ? English : Detect();

    /// <summary>Two lower-case letters, such as "ru". Only tests and the playtest driver set it.</summary>
    public static string Code
    {
        get => World.Current.Get<SystemLanguage>().code;
        set => World.Current.Get<SystemLanguage>().code = value;
    }

    static unsafe string Detect()
    {
        int count = 0;
        var locales = SDL_GetPreferredLocales(&count);
        string? language = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->language) : null;
        SDL_free(locales);
        return language?.ToLowerInvariant() ?? English;
    }
}
