/*
 * Shows what the next stage of a car part or a weapon brings and costs. Either Init loads Stage
 * and stageData, writes its own labels, checks the level through Require and ends in Offer, which
 * rebuilds the item views and sets canUpgrade, matsEnough, the buttons and the price. The cost and
 * material methods then answer from the stageData of the last Init. Offer asks the owner for
 * prices, so the owner must already know what is on show.
 */
namespace Darodo.Menus;

/// <summary>The stage-up block: the next stage's gain, materials and price, and the button that installs or imports.</summary>
public sealed class UpgradeView : Component
{
    /// <summary>The screen whose prices are shown.</summary>
    public AShop owner = null!;
    public Template itemTemplate = null!;
    public Node itemsContainer = null!;
    public Label l_level = null!;
    public Label l_delta = null!;
    public Label l_lvl_required = null!;
    public Label l_maxed = null!;
    public Label l_buy_but = null!;
    public Node shopButtons = null!;
    public Node b_buy = null!;
    public Node b_find = null!;
    public PriceView priceView = null!;
    public Sprite s_maxed = null!;
    public Node? outOfStock;

    /// <summary>The share of a part's stages that are installed. A weapon's have no end.</summary>
    public FillBar? stageBar;

    public ItemView[] items = [];
    public StageData stageData = new();
    public bool canUpgrade;
    public bool matsEnough;

    /// <summary>The stage that the part or weapon is at, from 0.</summary>
    public int Stage { get; private set; }

    static Strings Texts => Strings.Instance;

    /// <summary>What is imported or looked for: the first slot that is short.</summary>
    SlotData NeededSlot =>
        stageData.UsedSlots.FirstOrDefault(slot => Stages.Shortfall(slot) > 0) ?? stageData.slots[0];

    public void Init(CarParts car_part, string effect_name)
    {
        var profile = UserSettings.Instance;
        var car = profile.getCurrentCar();
        bool open = !Stages.IsMaxed(car_part);
        (Stage, stageData) = (Stages.Of(car_part), open ? Stages.DataOf(car_part) : new());
        // Without a car this comes to 1, which keeps the division below valid. With a highest
        // level of 9 there are 10 stages, so Stage 4 reads "5/10" and fills half the bar.
        int stages = (car?.GetMaxFakeLevel() ?? 0) + 1;
        l_level.Text = $"{Texts.get_u("stage")} {Stage + 1}/{stages}";
        stageBar?.Node.Active = true;
        stageBar?.Value = (Stage + 1f) / stages;
        // Offer shows either the gain or the maxed picture, so the other one is left unfilled.
        if (open)
            l_delta.Text = $"{effect_name} +{Stages.Gain(car_part)}";
        else
        {
            s_maxed.SpriteName = EnumHandler.GetPartNameByCarPart(car_part);
            s_maxed.FitToPicture();
        }
        bool allowed = Require(
            profile.GetPlayerCarLevelRequirementForCarPart(car_part),
            car?.GetFakeLevel() ?? 0,
            "_level_0_required"
        );
        Offer(open, allowed);
    }

    /// <returns><see cref="canUpgrade"/>.</returns>
    public bool Init(WeaponType weapon, string effect_name)
    {
        var profile = UserSettings.Instance;
        (Stage, stageData) = (Stages.Of(weapon), Stages.DataOf(weapon));
        l_level.Text = $"{Texts.get_u("stage")} {Stage + 1}";
        stageBar?.Node.Active = false;
        l_delta.Text = $"{effect_name} +{Stages.Gain(weapon)}";
        // A weapon is held to the player's level, where a part is held to the car's.
        bool allowed = Require(
            profile.GetPlayerSkillLevelRequirementForWeapon(weapon),
            PlayerLevel.Level,
            "_skill_0_required"
        );
        Offer(open: true, allowed && profile.WeaponOwned(weapon));
        return canUpgrade;
    }

    public int NeededMaterials() => Stages.Shortfall(NeededSlot);

    /// <summary>
    /// When no slot is short this names the first slot's material.
    /// </summary>
    public string GetNeededMatId() => NeededSlot.materialId;

    /// <summary>
    /// The count is tested first because NeededSlot falls back to slots[0], which needs a slot to
    /// exist.
    /// </summary>
    public Economy.ItemPrice<int> GetCost() =>
        stageData.slotCount > 0 ? Economy.Instance.GetImportCost(GetNeededMatId(), NeededMaterials()) : default;

    public void FindClicked() => PopupFinder.instance?.Show(GetNeededMatId());

    public void CreateItems(int item_nr)
    {
        DeleteExisting();
        items = new ItemView[item_nr];
        for (int i = 0; i < item_nr; i++)
        {
            items[i] = itemTemplate.Instantiate(itemsContainer).Require<ItemView>();
            // A single item is centred, two stand side by side, and the third goes below them.
            // Later ones would share the third's place, so the layout holds three.
            items[i].Node.LocalPosition = i switch
            {
                0 => new(item_nr < 2 ? 0 : -125, 100, 0),
                1 => new(125, 100, 0),
                _ => new(0, -116, 0),
            };
        }
    }

    public void DeleteExisting()
    {
        foreach (var item in items)
            item.Node.Destroy();
        // Emptied so that a second call does not destroy the same nodes again.
        items = [];
    }

    /// <summary>
    /// Levels compare from 0 but print from 1: a requirement of 4 at level 3 fails and shows 5.
    /// </summary>
    bool Require(int required, int level, string textKey)
    {
        l_lvl_required.Node.Active = level < required;
        l_lvl_required.Text = string.Format(Texts.get_o(textKey), required + 1);
        return level >= required;
    }

    void Offer(bool open, bool allowed)
    {
        s_maxed.Node.Active = l_maxed.Node.Active = !open;
        l_delta.Node.Active = open;
        CreateItems(stageData.slotCount);
        // Starting from canUpgrade means matsEnough can be true only when the upgrade is allowed
        // too. The &= in the loop does not short-circuit, so InitNeededItem still fills the items
        // that follow a short one.
        matsEnough = canUpgrade = open && allowed;
        for (int i = 0; i < items.Length; i++)
            matsEnough &= items[i]
                .InitNeededItem(stageData.slots[i].materialId, stageData.slots[i].materialCount);

        shopButtons.Active = true;
        // Buy stays visible when materials are short, because it then imports the missing one;
        // find joins it in that case.
        b_buy.Active = priceView.Node.Active = canUpgrade;
        MyTools.SetButtonActive(b_buy, canUpgrade);
        b_find.Active = canUpgrade && !matsEnough;
        l_buy_but.Text = Texts.get_u(matsEnough ? "stage up" : "IMPORT");
        // With the materials held, the owner's stage price applies. Otherwise the price is the
        // import cost of the first short slot, in premium currency alone. If the upgrade is not
        // allowed, the price view is hidden and keeps its old figures.
        if (matsEnough)
        {
            priceView.SetPrice(owner.GetCreditPrice(), owner.GetDollarPrice());
            outOfStock?.Active = false;
        }
        else if (canUpgrade)
            priceView.SetPrice(GetCost().prem, 0);
    }
}
