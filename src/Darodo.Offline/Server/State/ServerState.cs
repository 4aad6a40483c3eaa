namespace Darodo.Offline;

/// <summary>All that the server remembers.</summary>
sealed class ServerState
{
    public long LastId { get; set; } = 100_000;
    public List<Player> Players { get; set; } = [];
}
