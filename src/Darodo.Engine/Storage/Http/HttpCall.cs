using System.Threading;

namespace Darodo.Engine;

/// <summary>One web request. Call <see cref="Poll"/> each frame until it is true, then read the outcome.</summary>
public sealed class HttpCall : IDisposable
{
    /// <summary>How many frames a host within the process takes to answer.</summary>
    public const int LocalFrames = 3;

    readonly HttpClient client;
    readonly HttpRequestMessage request;
    readonly CancellationTokenSource cancellation = new();
    readonly Task<Outcome>? exchange;
    readonly int firstFrame;
    readonly double deadline;
    Outcome? outcome;

    internal HttpCall(HttpClient client, HttpRequestMessage request, float timeoutSeconds, bool isLocal)
    {
        this.client = client;
        this.request = request;
        firstFrame = Clock.Frame + (isLocal ? LocalFrames : 1);
        deadline = World.Current.Time.realNow + timeoutSeconds;
        exchange = isLocal ? null : Task.Run(Exchange);
    }

    /// <summary>0 when no answer arrived.</summary>
    public int Status => outcome?.Status ?? 0;

    /// <summary>The answer's body, also of an error status.</summary>
    public string Text => outcome?.Text ?? "";

    /// <summary>What went wrong; null after a success and while the request runs.</summary>
    public string? Error => outcome?.Error;

    public bool Succeeded => outcome is { Error: null };

    /// <summary>
    /// Whether the request has ended, which it never has in the frame that sent it. A host within the process does its
    /// work inside this call, so nothing can change between its answer and the caller's use of it.
    /// </summary>
    public bool Poll()
    {
        if (outcome != null || Clock.Frame < firstFrame)
            return outcome != null;
        if (exchange == null)
            outcome = ExchangeLocally();
        else if (exchange.IsCompleted)
            outcome = exchange.Result;
        else if (World.Current.Time.realNow >= deadline)
            outcome = new(0, "", "The request timed out");
        return outcome != null;
    }

    /// <summary>Abandons the request, if it is still running.</summary>
    public void Dispose() => cancellation.Cancel();

    static Outcome OutcomeOf(HttpResponseMessage response)
    {
        // Always UTF-8: a character set that the answer declares may be one that does not exist.
        using var reader = new StreamReader(response.Content.ReadAsStream());
        string? error = response.IsSuccessStatusCode ? null : response.ReasonPhrase ?? "Error status";
        return new((int)response.StatusCode, reader.ReadToEnd(), error);
    }

    async Task<Outcome> Exchange()
    {
        try
        {
            using var response = await client.SendAsync(request, cancellation.Token);
            return OutcomeOf(response);
        }
        catch (Exception error)
        {
            return new(0, "", error.Message);
        }
    }

    Outcome ExchangeLocally()
    {
        try
        {
            using var response = client.Send(request);
            return OutcomeOf(response);
        }
        catch (Exception error)
        {
            Log.Error(error, $"Answering {request.RequestUri}");
            return new(500, "", error.Message);
        }
    }

    sealed record Outcome(int Status, string Text, string? Error);
}
