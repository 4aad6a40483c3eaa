namespace Darodo.Offline;

/// <summary>What a market holds until it is next stocked.</summary>
sealed class Stock
{
    public Deadline Refresh { get; set; }
    public List<Slot> Slots { get; set; } = [];

    /// <summary>Some identical items, sold as one.</summary>
    public sealed record Slot(Goods Goods, int Count, bool ForCash)
    {
        public bool Sold { get; set; }

        public Goods[] Unpack() => [.. Enumerable.Repeat(Goods, Count)];
    }
}
