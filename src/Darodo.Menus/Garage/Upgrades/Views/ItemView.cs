/*
 * Draws one material with its rarity colour and its count. UpgradeView makes one per material slot
 * and calls InitNeededItem, which compares the count held with the count needed, and its return
 * value tells the caller whether the stage can be installed. InitIcon places the picture, and a
 * click passes on the id that InitNeededItem stored.
 */
namespace Darodo.Menus;

/// <summary>A material's icon with its count. A click asks where it is to be found.</summary>
public sealed partial class ItemView : Component
{
    const float IconScale = 0.65f;
    const float ShortIconAlpha = 0.25f;

    public Sprite s_bg = null!;
    public Sprite s_bg_no_items = null!;
    public Sprite s_icon = null!;
    public Sprite s_border = null!;
    public Sprite s_glow = null!;
    public Label l_amount = null!;
    public AlphaTween ta_glow = null!;
    public ScaleTween ts_glow = null!;
    public HitBox bc_collider = null!;

    /// <summary>By rarity.</summary>
    public Color[] color = [];
    public string needed_mat_id = "";

    /// <returns>Whether enough is held.</returns>
    public bool InitNeededItem(string mat_id, int amt_needed)
    {
        // Kept for OnClicked, which hands it to the finder.
        needed_mat_id = mat_id;
        int owned = Inventory.GetMaterialCount(mat_id);
        l_amount.Text = $"{owned}/{amt_needed}";
        s_bg.Color = s_border.Color = s_glow.Color = ColorOf(mat_id);
        // This branch switches the short look on and nothing here switches it back, so use a fresh
        // instance, as UpgradeView does by rebuilding its items.
        if (owned < amt_needed)
        {
            s_bg.Node.Active = false;
            s_bg_no_items.Node.Active = s_border.Node.Active = true;
            s_icon.Alpha = ShortIconAlpha;
            StartGlowing();
        }
        bc_collider.Enabled = true;
        InitIcon(mat_id);
        return owned >= amt_needed;
    }

    public void InitIcon(string mat_id)
    {
        s_icon.SpriteName = mat_id;
        s_icon.FitToPicture();
        s_icon.Node.LocalScale = new(IconScale, IconScale, 1);
        // Nudges off-centre pictures by hand; other materials sit at zero.
        s_icon.Node.LocalPosition = mat_id switch
        {
            "m_1" => new(20, 12, 0),
            "m_12" or "m_22" or "m_34" or "m_68" => new(-16, -10, 0),
            "m_20" => new(0, -16, 0),
            "m_52" => new(0, -1, 0),
            "m_53" => new(20, 10, 0),
            "m_55" => new(0, -20, 0),
            _ => default,
        };
    }

    public void StartGlowing()
    {
        s_glow.Node.Active = true;
        ta_glow.Restart();
        ts_glow.Restart();
    }

    protected override void OnClicked() => PopupFinder.instance?.Show(needed_mat_id);

    Color ColorOf(string material) => color.RowAt(Items.Instance.GetMaterialRarity(material));
}
