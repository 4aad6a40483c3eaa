/*
 * Fills one popup for a material, a car or weapon blueprint, or free experience. Every Show
 * overload goes through Open, which raises screenActivated, activates the node, rebuilds the place
 * buttons and returns a newly made card. The overload then sets up that card for its own kind of
 * item and ends in Describe, which writes the title and text beneath it.
 */
namespace Darodo.Menus;

/// <summary>Shows a material, a blueprint or free experience, with a button to each place where it can be won.</summary>
public sealed class PopupFinder : Component
{
    public delegate void ScreenActivated(string name);

    const int ButtonSpacing = 86;

    public Label l_title = null!;
    public Label l_info_title = null!;
    public Label l_info = null!;
    public Label l_available = null!;
    public Template cardPrefab = null!;
    public Node cardParent = null!;
    public Template button_prefab = null!;
    public Node buttons_container = null!;

    /// <summary>Shown when there is no place at all.</summary>
    public Node t_nowhere = null!;
    public string commonColor = "[839aab]";

    public static event ScreenActivated? screenActivated;

    public static PopupFinder? instance
    {
        get => field.IfAlive();
        set;
    }

    public static PopupFinder? Instance => instance;

    static Strings Texts => Strings.Instance;

    public void Show(string materialId)
    {
        var card = Open("material", materialId, ItemTypes.Material);
        card.InitMaterial(materialId);
        card.HideMaterialRraity();
        // Open has just hidden this label, so it is turned on only after that call. The other
        // overloads leave it hidden.
        l_available.Node.Active = true;
        l_available.Text = $"{Inventory.GetMaterialCount(materialId)} {Texts.get_u("available")}";
        Describe($"{commonColor}{Texts.get_u("material")}[-]", Texts.GetMaterialInfo(materialId));
    }

    public void Show(CarIDs car)
    {
        var card = Open("blueprint", EnumHandler.Get_CarCollectable_ByID(car), ItemTypes.Piece);
        card.InitCarBlueprint(car, true);
        card.HideFooter();
        var grade = Items.Instance.carClassMgr.GetCarClassInfo(car);
        // The palette is read from the card that Open made, with carClass as the index, so the
        // card must exist first.
        string color = MyTools.ColorToHex(card.gradeColors[grade.carClass]);
        string name = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
        Describe(
            $"[{color}]{Texts.get_u("CLASS")} {name}[-] {Texts.get_u("car")}",
            Texts.get_cardesc(car, forCar: true)
        );
    }

    public void Show(WeaponType weapon)
    {
        var card = Open("blueprint", EnumHandler.Get_WeaponCollectable_ByID(weapon), ItemTypes.Piece);
        card.InitWeaponBlueprint(weapon, true);
        card.HideFooter();
        Describe(
            Texts.get_u(EnumHandler.WeaponIsFront(weapon) ? "FRONT WEAPON" : "BACK WEAPON"),
            Texts.get_weapondesc(weapon)
        );
    }

    /// <summary>For free experience.</summary>
    public void Show()
    {
        Open("currency", Currencies.Xp, ItemTypes.Currency).InitCurrency(Currencies.Xp, 0);
        Describe(Texts.get_u("_title_free_xp"), Texts.get_o("_info_free_xp"));
    }

    /// <summary>
    /// The kind feeds both the event name and the title key: "blueprint" gives
    /// popup_finder_blueprint and _title_finder_blueprint. Cars and weapons share that kind, so
    /// listeners cannot tell them apart.
    /// </summary>
    CardInfo Open(string kind, string itemName, string itemType)
    {
        screenActivated?.Invoke($"popup_finder_{kind}");
        Node.Active = true;
        l_title.Key = $"_title_finder_{kind}";
        l_available.Node.Active = false;
        InitButtons(ItemFinder.Instance.WhereToFindItem(itemName, itemType));
        return InitCard();
    }

    void Describe(string title, string text)
    {
        l_info_title.Text = title;
        l_info.Text = text;
    }

    CardInfo InitCard()
    {
        MenuController.ClearGrid(cardParent);
        var card = cardPrefab.Instantiate(cardParent).Require<CardInfo>();
        card.SetOpen(true);
        // The card is only for show here, so its hit box, if it has one, is turned off.
        card.Node.Get<HitBox>()?.Enabled = false;
        return card;
    }

    void InitButtons(List<ItemFinderResult> places)
    {
        // Without this, the buttons of the item shown before would stay among the new ones.
        MenuController.ClearGrid(buttons_container);
        t_nowhere.Active = places.Count == 0;
        foreach (var (index, place) in places.Index())
        {
            var button = button_prefab.Instantiate(buttons_container);
            button.Name = $"Find in {place.source}";
            // Buttons run downwards from zero: the third, with index 2, sits at -172.
            button.LocalPosition = new(0, -ButtonSpacing * index, 0);
            button.Require<ButtonMatFinder>().Init(place);
        }
        // The list may still be scrolled from the last item, so it goes back to its start once
        // filled.
        buttons_container.GetAbove<ScrollView>()?.ScrollToStart();
    }
}
