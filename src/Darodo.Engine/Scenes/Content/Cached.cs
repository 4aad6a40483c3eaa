using System.Threading;

namespace Darodo.Engine;

/// <summary>Something large that is made on first use and shared, and is made again if the game has let go of it meanwhile.</summary>
/// <param name="outlasts">How many changes of scene it is kept through without being asked for.</param>
public sealed class Cached<T>(Func<T> make, int outlasts = 0)
    where T : class
{
    readonly Lock gate = new();
    T? value;
    int changesLeft;

    /// <summary>Safe on any thread.</summary>
    public T Value
    {
        get
        {
            lock (gate)
            {
                changesLeft = outlasts;
                if (value is null)
                {
                    value = make();
                    ProcessMemory.LeavingScene += Age;
                }
                return value;
            }
        }
    }

    void Age()
    {
        lock (gate)
        {
            if (changesLeft-- > 0)
                return;
            value = null;
            ProcessMemory.LeavingScene -= Age;
        }
    }
}
