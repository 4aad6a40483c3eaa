namespace Darodo.Content;

internal static class Placeholder; // TODO: remove
