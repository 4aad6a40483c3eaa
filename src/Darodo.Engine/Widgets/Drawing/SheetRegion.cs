namespace Darodo.Engine;

/// <summary>A place on the <see cref="PictureSheet"/>. Ask for it anew in every frame, as its page may be dropped.</summary>
public readonly record struct SheetRegion(Texture Page, Edges Uvs)
{
    internal SheetPage? Owner { get; init; }

    /// <summary>Keeps the region's page for another frame. False when it has been dropped already.</summary>
    internal bool Keep()
    {
        Owner?.ShownIn = PictureSheet.Frame;
        return Owner is not { IsDropped: true };
    }

    public SheetRegion Part(Edges shares) => this with { Uvs = Uvs.Part(shares) };

    public SheetRegion Flipped(bool x, bool y) => Part(new(x ? 1 : 0, y ? 1 : 0, x ? 0 : 1, y ? 0 : 1));
}
