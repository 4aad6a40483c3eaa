/*
 * Listens on a loopback port and answers each connection on a task of its own, so a test can hand
 * the game exact response text and then look at what was asked. The constructor starts the accept
 * loop, which passes each client to Serve. Serve reads the request, queues it in Requests unless
 * it is the connection test, and sends what Answer returns. Answer runs on those tasks, not on the
 * test's thread.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Darodo.Fixture;

/// <summary>A real HTTP listener that answers whatever bytes it is told to. The connection test always passes.</summary>
public sealed class LoopbackServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, so Address is known only once the listener has
    /// started.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public LoopbackServer()
    {
        listener.Start();
        _ = Task.Run(Accept);
    }

    public Uri Address => new($"http://{listener.LocalEndpoint}");
    public ConcurrentQueue<Request> Requests { get; } = [];

    /// <summary>Gives the whole response for a path, or null to keep the caller waiting.</summary>
    public Func<string, string?> Answer { get; set; } = _ => Ok("{}");

    /// <summary>Latin-1 lets an answer carry any bytes.</summary>
    public Encoding Encoding { get; init; } = Encoding.UTF8;

    public static string Ok(string body) => Response("200 OK", body);

    /// <summary>
    /// The length is counted in UTF-8 bytes, not characters: a body of "é" gives 2.
    /// </summary>
    public static string Response(string status, string body) =>
        $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Dispose() => listener.Dispose();

    async Task Accept()
    {
        while (true)
            _ = Serve(await listener.AcceptTcpClientAsync());
    }

    async Task Serve(TcpClient client)
    {
        using var stream = client.GetStream();
        // Latin-1 makes one character of each byte, so Content-Length is also the number of
        // characters to read.
        using var reader = new StreamReader(stream, Encoding.Latin1);
        string path = (await reader.ReadLineAsync())!.Split(' ')[1];
        var headers = new Dictionary<string, string>();
        // The blank line that ends the headers splits into one part, not two, which stops the
        // loop.
        while ((await reader.ReadLineAsync())!.Split(": ") is [var name, var value])
            headers[name] = value;
        char[] body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0)
            await reader.ReadBlockAsync(body);

        bool isProbe = path.EndsWith(ReachabilityChecker.ProbeEndpoint);
        if (!isProbe)
            Requests.Enqueue(new(path, headers, new(body)));
        // On null it reads until the client hangs up, which keeps the connection open without an
        // answer.
        if ((isProbe ? Ok("{}") : Answer(path)) is { } response)
            await stream.WriteAsync(Encoding.GetBytes(response));
        else
            await reader.ReadToEndAsync();
    }

    public sealed record Request(string Path, Dictionary<string, string> Headers, string Body);
}
