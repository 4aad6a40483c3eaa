/*
 * Tests that each HTTP call gets its own answer when a server repeats itself. A small local server
 * answers with the path that was asked for, so a stale answer shows up as the path of an earlier
 * call. The test runs frames until each call is done.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;

namespace Darodo.Engine.Tests;

public sealed class HttpTests : EngineTest
{
    /// <summary>The second copy comes while the next request is on its way, on the connection that it would share.</summary>
    [Fact]
    public void An_answer_that_comes_twice_is_not_taken_for_that_of_the_next_request()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = Task.Run(async () =>
        {
            // Runs until the listener is disposed, when accepting throws and ends the task.
            while (true)
                _ = AnswerTwice(await listener.AcceptTcpClientAsync());
        });

        foreach (string path in new[] { "/one", "/two", "/three" })
        {
            using var call = Http.Get($"http://{listener.LocalEndpoint}{path}", 30);
            while (!call.Poll())
            {
                World.RunFrame(0.0002f);
                Thread.Sleep(1);
            }
            Assert.Equal(path, call.Text);
        }
    }

    static async Task AnswerTwice(TcpClient client)
    {
        using var reader = new StreamReader(client.GetStream());
        while (await reader.ReadLineAsync() is { } line)
        {
            // The first line reads like "GET /one HTTP/1.1", so the second word is the path.
            string path = line.Split(' ')[1];
            // Skips the headers up to the empty line; null means that the client has hung up.
            while (await reader.ReadLineAsync() is not (null or "")) { }
            byte[] answer = Encoding.ASCII.GetBytes(
                $"HTTP/1.1 200 OK\r\nContent-Length: {path.Length}\r\n\r\n{path}"
            );
            await client.GetStream().WriteAsync(answer);
            await Task.Delay(20);
            await client.GetStream().WriteAsync(answer);
        }
    }
}
