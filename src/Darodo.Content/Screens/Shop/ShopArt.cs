using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The pictures that the shops share.</summary>
static class ShopArt
{
    static readonly Atlas Crates = Atlas.FromSvgFiles("Shop", ContentFiles.All, "Art/Shop");

    public static Color CrateColor(bool premium) => premium ? Palette.Violet : Palette.Cyan;

    /// <summary>A closed crate, whose lid is the child "Lid".</summary>
    public static Node Crate(bool premium, int width)
    {
        string kind = premium ? "premium" : "classic";
        int height = width * 29 / 32;
        return Group(
            Image(Crates, kind + "_body", width, height),
            Image(Crates, kind + "_lid", width, height).Named("Lid")
        );
    }

    /// <summary>A sum in large figures, in a well.</summary>
    public static Node Sum(string icon) =>
        Inset(Icon(icon, 120), Value("0").FontSize(96)).Padded(new Edges(56, 20));

    /// <summary>A picture in front of turning beams, which reach beyond its box.</summary>
    public static Node Radiant(int width, int height, Color color, params Node[] picture) =>
        Box(width, height, [Rays(color, Math.Min(width, height) * 3 / 2).Faded(0.5f), .. picture]);

    /// <summary>A row of cards that is centred, and scrolls when it is too long.</summary>
    public static Node CardRow(int width, int height, out Node cards, out ScrollView view) =>
        Scroller(Axis.Horizontal, width, height, cards = new Node("Cards"))
            .Set<ScrollView>(row =>
            {
                row.RestingShare = 0.5f;
                row.Margin = 20;
            })
            .Into(out view);

    /// <summary>Has each of the popup's buttons close it and let the queue of popups go on.</summary>
    public static Node Queued(this Node popup)
    {
        popup.GetAllBelow<Button>(includeInactive: true).ForEach(button => button.Node.Add<PopupClosed>());
        return popup.ClosedByButtons();
    }
}
