/*
 * Holds the shared instance, made on first use, and a blocking test of whether a web address
 * answers with success.
 */
namespace Darodo.Career;

public sealed partial class CloudCustomRequests
{
    const int ProbeSeconds = 10;

    public static CloudCustomRequests Instance => field ??= new();

    /// <summary>Whether a web site answers. This holds up the game until it has.</summary>
    public static bool ActiveInternet() => ActiveInternet(BuildSettings.WebAddress);

    public static bool ActiveInternet(string address)
    {
        try
        {
            // The wait is capped at ProbeSeconds, because Send blocks the calling thread; running
            // out of time surfaces as an OperationCanceledException, which counts as no
            // connection.
            using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(ProbeSeconds) };
            using var response = client.Send(new(HttpMethod.Get, address));
            // An answer such as 404 gives false, although the site was reached.
            return (int)response.StatusCode is >= 200 and < 299;
        }
        catch (Exception error)
            when (error
                    is HttpRequestException
                        or OperationCanceledException
                        or UriFormatException
                        or InvalidOperationException
                        or NotSupportedException
            )
        {
            return false;
        }
    }
}
