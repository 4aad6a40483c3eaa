namespace Darodo.Engine;

/// <summary>A place on the <see cref="PictureSheet"/>. Ask for it anew in every frame, as the sheet may be wiped.</summary>
public readonly record struct SheetRegion(Texture Page, Edges Uvs, int Generation)
{
    public bool IsStale => Generation != PictureSheet.Generation;

    public SheetRegion Part(Edges shares) => this with { Uvs = Uvs.Part(shares) };

    public SheetRegion Flipped(bool x, bool y) => Part(new(x ? 1 : 0, y ? 1 : 0, x ? 0 : 1, y ? 0 : 1));
}
