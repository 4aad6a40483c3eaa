namespace Darodo.Menus;

/// <summary>The front or the back weapon of the home screen, with the list that opens beside it.</summary>
public sealed class WeaponSlot : Component
{
    const int ChoiceSpacing = 270;
    const int ListGap = 20;

    public Button button = null!;

    /// <summary>Holds the choices, and is moved so that they end at its parent.</summary>
    public Node pool = null!;
    public Node caption = null!;
    public Node emptyGlow = null!;
    public Sprite s_icon = null!;
    public Sprite s_iconGlow = null!;

    public bool IsOpen => pool.Active;

    public List<GarageWeaponInfo> Choices =>
        field ??= pool.GetAllBelow<GarageWeaponInfo>(includeInactive: true);

    public void ShowList(bool open, Color frame)
    {
        pool.Active = caption.Active = open;
        button.NormalColor = button.HoverColor = frame;
        button.SetState(ButtonState.Normal, instant: true);
    }

    public void Show(GarageWeaponInfo choice)
    {
        emptyGlow.Active = choice.type == WeaponType.None;
        s_icon.Enabled = !emptyGlow.Active;
        s_icon.Atlas = choice.s_icon.Atlas;
        s_icon.SpriteName = choice.s_icon.SpriteName;
        s_icon.Node.Active = true;
        s_iconGlow.Node.Active = choice.s_glow is not null;
        if (choice.s_glow is { } glow)
            s_iconGlow.Color = glow.Color;
    }

    public void Fill(WeaponType fitted)
    {
        LayOut();
        Show(Choices.Find(choice => choice.type == fitted) ?? Choices[0]);
    }

    void LayOut()
    {
        int shown = 0;
        foreach (var choice in Choices)
        {
            choice.Node.LocalPosition = new(ChoiceSpacing * shown, 0, 0);
            choice.Node.Active = IsKnown(choice.type);
            shown += choice.Node.Active ? 1 : 0;
        }
        pool.LocalPosition = pool.LocalPosition with { X = -ChoiceSpacing * shown - ListGap };
    }

    /// <summary>A weapon that is built from blueprints is a secret until its first piece is found.</summary>
    static bool IsKnown(WeaponType weapon) =>
        weapon == WeaponType.None
        || UserSettings.Instance.WeaponOwned(weapon)
        || !Items.Instance.GetWeaponIsCollectable(weapon)
        || Inventory.HasACollectablePartForWeapon(weapon);
}
