using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The city behind the title and the loading picture.</summary>
static class TitleBackdrop
{
    public static Node Build() => Backdrop();
}
