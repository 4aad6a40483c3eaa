namespace Darodo.Menus;

/// <summary>An online rank as five stars, whose colour changes with every fifth rank.</summary>
public sealed class PvpStars : Component
{
    const int StarsPerTier = 5;

    public Template starTemplate = null!;
    public float dist = 40;
    public float scale = 0.7f;
    public Color[] pvpColors = [];
    public Color inactive_star_color;

    readonly List<Node> shown = [];

    /// <param name="stars">From 0, which lights one star.</param>
    public void Init(int stars)
    {
        shown.DestroyAll();
        for (int i = 0; i < StarsPerTier; i++)
        {
            var star = starTemplate.Place<Sprite>(Node, new(dist * i, 0, 0));
            star.Node.LocalScale = new(scale, scale, 1);
            if (i <= stars % StarsPerTier)
                star.SetGradient(Color.White, pvpColors.RowAt(stars / StarsPerTier));
            else
            {
                star.Color = inactive_star_color;
                star.Gradient = false;
            }
            shown.Add(star.Node);
        }
    }
}
