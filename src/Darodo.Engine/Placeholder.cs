namespace Darodo.Engine;

internal static class Placeholder; // TODO: remove
