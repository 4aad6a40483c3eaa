/*
 * Each key's value is made, aged and dropped on its own.
 */
using System.Collections.Concurrent;

namespace Darodo.Engine;

/// <summary>A <see cref="Cached{T}"/> for each key.</summary>
public sealed class Cache<TKey, T>(Func<TKey, T> make, int outlasts = 0)
    where TKey : notnull
    where T : class
{
    readonly ConcurrentDictionary<TKey, Cached<T>> entries = [];

    /// <summary>
    /// Racing threads may create two wrappers for a key, but only the stored one runs make.
    /// </summary>
    public T this[TKey key] => entries.GetOrAdd(key, key => new(() => make(key), outlasts)).Value;
}
