/*
 * Hands out the current events, which InitializeEvents replaces with new objects.
 */
namespace Darodo.Career;

public sealed partial class OnlineEventsManager
{
    public OnlineCup GetOnlineCupEvent() => onlineCup;

    public OnlineSeries GetOnlineSeriesEvent() => onlineSeries;

    public bool ForcedFetchRequired() => forcedFetch;
}
