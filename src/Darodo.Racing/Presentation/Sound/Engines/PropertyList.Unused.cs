/*
 * Wraps the nested element itself, or gives an unattached empty dictionary for a missing key.
 */
namespace Darodo.Racing;

public sealed partial class PropertyList
{
    public PropertyList Dictionary(string key) => Find(key) is { } value ? new(value) : new();
}
