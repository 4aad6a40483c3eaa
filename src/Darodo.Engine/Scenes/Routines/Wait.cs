namespace Darodo.Engine;

/// <summary>What a routine yields to say when it goes on. No wait for time is shorter than a frame.</summary>
public readonly struct Wait
{
    public static Wait Frame => new() { Phase = Phase.Frame };
    public static Wait EndOfFrame => new() { Phase = Phase.EndOfFrame };

    internal Phase Phase { get; private init; }
    internal double GameTime { get; private init; }
    internal double RealTime { get; private init; }
    internal Routine? Routine { get; private init; }

    /// <summary>Game seconds, counted from this call.</summary>
    public static Wait Seconds(float seconds) => Frame with { GameTime = World.Current.Time.now + seconds };

    public static Wait RealSeconds(float seconds) =>
        Frame with
        {
            RealTime = World.Current.Time.realNow + seconds,
        };

    /// <summary>Until the other routine ends; no wait at all if it has.</summary>
    public static Wait For(Routine routine) => Frame with { Routine = routine };
}
