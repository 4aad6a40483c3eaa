/*
 * Lays out the held materials as cards, one per unit, on a grid of pages, and sells them one at a
 * time. Enabling subscribes to the card and page events and calls InitializeInventory, which
 * rebuilds everything from Inventory. A page change comes back through pageSet to
 * FillInMaterialPages, which moves the cells to the pages around the new one. A card click stores
 * the item in matForSale and raises openSellPopup; ConfirmTransaction then sells that item and
 * rebuilds from the first page. panelWidth has to be set before the component is created.
 */
namespace Darodo.Menus;

/// <summary>The materials inventory: a card for every unit held, in pages. A click on one offers to sell it.</summary>
public sealed class InventoryPrefab : AShop
{
    public const int PageMargin = 50;
    const float CardScale = 0.88f;
    const float SellSoundDelay = 0.5f;

    /// <summary>
    /// Shared by the click, the sell popup and the price. A sale doesn't clear it, so it can name a
    /// material that has run out.
    /// </summary>
    public static Item? matForSale;
    public static float panelWidth;

    public int matsPerPage = 8;
    /// <summary>
    /// matsPerPage should be a multiple of this, because Place gets the row count by integer
    /// division: 8 / 4 gives 2 rows.
    /// </summary>
    public int matsPerRow = 4;
    public Label l_storageLimit = null!;
    public Label l_bottomText = null!;

    /// <summary>The grid of pages, which carries a <see cref="MoraqCenterOnChild"/>.</summary>
    public CellGrid scroll_grid = null!;
    public Template cardPrefab = null!;
    public Template emptyCellTemplate = null!;
    public Template pageTemplate = null!;
    public DotScrollBar dotScrollbar = null!;
    public string sellSound = "sell";
    public string scrollSound = "page";

    /// <summary>
    /// The index is the page number, so cell i belongs to pagesRef[i / matsPerPage].
    /// </summary>
    readonly List<Node> pagesRef = [];
    readonly List<Node> materialsRef = [];
    /// <summary>
    /// One entry per unit, with the same Item repeated: amounts of 3 and 2 give five entries, and
    /// so five cards.
    /// </summary>
    List<Item> matsExtended = [];

    public static event Action? openSellPopup;
    public static event Action? closeSellPopup;
    public static event Action? screenActivated;

    public static InventoryPrefab? instance
    {
        get => field.IfAlive();
        private set;
    }

    public int pageCount => pagesRef.Count;

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => 0;

    public override int GetSellPrice() =>
        matForSale is null ? 0 : Economy.Instance.GetMaterialSellCost(matForSale.name);

    public override string GetProductName() => "Inventory";

    public override void ConfirmSell() => ConfirmTransaction();

    public override void ConfirmTransaction()
    {
        // Stops a sale when nothing is chosen or when the last unit has already gone, as on a
        // second confirmation for the same material.
        if (matForSale is not { name: var material } || Inventory.GetMaterialCount(material) <= 0)
            return;
        if (Inventory.DecrementMaterialAmount(material, 1) is { amount: <= 0 } usedUp)
            Inventory.RemoveItem(usedUp);
        // The price is looked up by the name in matForSale, so it can still be read after the
        // stack has been removed.
        UserSettings.Instance.GiveCurrency(
            GetSellPrice(),
            UserSettings.CashCode,
            Strings.Instance.get_materialname(material),
            "inventory"
        );
        CallAfter(SellSoundDelay, () => UiSounds.Play(sellSound));
        InitializeInventory();
        closeSellPopup?.Invoke();
    }

    public void InitializeInventory()
    {
        matsExtended = [.. Inventory.GetMaterials().SelectMany(item => Enumerable.Repeat(item, item.amount))];
        l_storageLimit.Text = $"{matsExtended.Count}";
        l_bottomText.Text = Strings.Instance.get_o(
            matsExtended.Count == 0 ? "_inv_no_mats" : "_inv_sell_unwanted_mats"
        );
        // The cast keeps the fraction for rounding up: 9 units at 8 a page give 1.125, so 2 pages.
        // An empty inventory still gets one page, filled with empty cells. The pages must exist
        // before they are filled, as the filling indexes pagesRef.
        SetPageCount(Math.Max(Maths.Ceiling(matsExtended.Count / (float)matsPerPage), 1));
        FillInMaterialPages(0);
        scroll_grid.Node.Require<MoraqCenterOnChild>().ChangePageTo(0);
        dotScrollbar.UpdateDotList(scroll_grid);
    }

    /// <summary>Only the page on show and its neighbours carry cards.</summary>
    public void FillInMaterialPages(int currentPage)
    {
        ClearAllOldMats();
        int end = Math.Min(currentPage + 2, pageCount) * matsPerPage;
        // Covers the page before to the page after, cut off at both ends. With 8 a page and 3
        // pages, page 0 fills cells 0 to 15 and page 1 fills 0 to 23. Indexes past the last unit
        // become empty cells, so a page keeps its full grid.
        for (int i = Math.Max(currentPage - 1, 0) * matsPerPage; i < end; i++)
        {
            var page = pagesRef[i / matsPerPage];
            var cell =
                i < matsExtended.Count ? CardOf(matsExtended[i], page) : emptyCellTemplate.Instantiate(page);
            Place(cell, page.Require<Widget>().Size, i % matsPerPage);
            materialsRef.Add(cell);
        }
    }

    public void PageChanged(int page) => UiSounds.Play(scrollSound);

    public void ClickedOnCard(Node card)
    {
        // Set before the event is raised, because the popup reads it when it opens.
        matForSale = card.Require<CardInfo>().itemOnTheCard;
        if (matForSale is not null)
            openSellPopup?.Invoke();
    }

    protected override void OnCreated()
    {
        instance = this;
        // InventoryPanel writes panelWidth just before it instantiates the template; a later write
        // would not reach the cell width.
        scroll_grid.CellWidth = panelWidth - PageMargin;
    }

    protected override void OnEnabled()
    {
        CardInfo.clickOnCard += ClickedOnCard;
        MoraqCenterOnChild.pageSet += FillInMaterialPages;
        MoraqCenterOnChild.pageSet += PageChanged;
        InitializeInventory();
        screenActivated?.Invoke();
    }

    /// <summary>
    /// These events are static, so a handler left behind would keep this inventory referenced and
    /// reacting while it is hidden, and would run twice after the next enabling.
    /// </summary>
    protected override void OnDisabled()
    {
        CardInfo.clickOnCard -= ClickedOnCard;
        MoraqCenterOnChild.pageSet -= FillInMaterialPages;
        MoraqCenterOnChild.pageSet -= PageChanged;
    }

    /// <summary>The empty cells go with the cards.</summary>
    void ClearAllOldMats()
    {
        materialsRef.ForEach(cell => cell.Destroy());
        materialsRef.Clear();
    }

    void SetPageCount(int count)
    {
        while (pagesRef.Count < count)
            pagesRef.Add(pageTemplate.Instantiate(scroll_grid.Node));
        // The range makes a new list, which is why pagesRef can be changed inside the loop.
        foreach (var surplus in pagesRef[count..])
        {
            surplus.Active = false; // out of the grid at once
            surplus.Destroy();
            pagesRef.Remove(surplus);
        }
        scroll_grid.Arrange();
    }

    Node CardOf(Item material, Node page)
    {
        var card = cardPrefab.Instantiate(page).Require<CardInfo>();
        card.Node.Name = material.name;
        card.InitItem(material, isPreview: false);
        card.HideMaterialRraity();
        card.SetOpen(true);
        card.isForSale = true;
        return card.Node;
    }

    /// <summary>
    /// The space left over is shared among one more gap than there are cells: four cells 80 wide on
    /// a page of 400 leave 80, so gaps of 16 and a step of 96. Positions are worked out from the
    /// top left with y downwards, then turned into offsets from the page's centre with y upwards.
    /// </summary>
    void Place(Node cell, Vector2 page, int index)
    {
        var size = cell.Require<Widget>().Size * CardScale;
        Vector2 counts = new(matsPerRow, matsPerPage / matsPerRow);
        var step = size + (page - size * counts) / (counts + Vector2.One);
        var fromTopLeft = size / 2 + new Vector2(index % matsPerRow, index / matsPerRow) * step;
        cell.LocalScale = new(CardScale);
        cell.LocalPosition = new(fromTopLeft.X - page.X / 2, page.Y / 2 - fromTopLeft.Y, 0);
    }
}
