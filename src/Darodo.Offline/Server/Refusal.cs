using System.Net;

namespace Darodo.Offline;

/// <summary>Ends a request with an error status.</summary>
sealed class Refusal(string reason, HttpStatusCode status = HttpStatusCode.BadRequest) : Exception(reason)
{
    public HttpStatusCode Status => status;

    /// <summary>Reads a whole number of the request that has to lie in a range.</summary>
    public static int Number(Json owner, string key, int min, int max) =>
        owner[key].IsWhole && owner[key].Long >= min && owner[key].Long <= max
            ? owner[key].Int
            : throw new Refusal($"\"{key}\" must be a number from {min} to {max}.");
}
