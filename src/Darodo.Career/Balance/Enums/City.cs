namespace Darodo.Career;

/// <summary>The places of the races map. The value of a real track is its track id.</summary>
public enum City
{
    None,
    NorthSteel,
    FarawaySands,
    LastEscort,
    R1,
    GPRing,
    TerminalThor,
    SleepingBeauty,
    DowntownSlums,
    FakeCity,
    MReactor,
    Cup,
    OnileSeries,
    Offers,
}
