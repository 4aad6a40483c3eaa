using System.Text;
using System.Threading;

namespace Darodo.Engine;

/// <summary>Web requests that never hold up a frame. A host may be answered from within the process, with no port opened.</summary>
public sealed class Http : WorldSystem
{
    const int LargestAnswer = 8 << 20; // bytes; parsed, it can take sixty times as much

    readonly Dictionary<string, HttpClient> localHosts = [];
    HttpClient? network;

    static Http Current => World.Current.Get<Http>();

    // A redirect would carry the request's headers, credentials included, to wherever it points. And on a connection that
    // is used again, an answer that comes twice would be taken for that of the next request.
    HttpClient Network =>
        network ??= new(
            new SocketsHttpHandler
            {
                AllowAutoRedirect = false,
                UseCookies = false,
                PooledConnectionLifetime = TimeSpan.Zero,
            }
        )
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        };

    /// <summary>From now on the function answers all that is sent to this origin, on the main thread.</summary>
    public static void Serve(string origin, Func<HttpRequestMessage, HttpResponseMessage> answer) =>
        Current.localHosts[new Uri(origin).Authority] = new(new LocalHandler(answer));

    public static HttpCall Get(string address, float timeoutSeconds) =>
        Send(new(HttpMethod.Get, address), timeoutSeconds);

    public static HttpCall PostJson(
        string address,
        string body,
        float timeoutSeconds,
        params (string Name, string Value)[] headers
    )
    {
        var content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
        content.Headers.ContentType = new("application/json");
        var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = content };
        foreach (var (name, value) in headers)
            request.Headers.Add(name, value);
        return Send(request, timeoutSeconds);
    }

    public override void Close() => network?.Dispose();

    static HttpCall Send(HttpRequestMessage request, float timeoutSeconds) =>
        request.RequestUri is { IsAbsoluteUri: true } address
        && Current.localHosts.TryGetValue(address.Authority, out var local)
            ? new(local, request, timeoutSeconds, isLocal: true)
            : new(Current.Network, request, timeoutSeconds, isLocal: false);

    sealed class LocalHandler(Func<HttpRequestMessage, HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken _) =>
            answer(request);

        protected override Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken _
        ) => Task.FromResult(answer(request));
    }
}
