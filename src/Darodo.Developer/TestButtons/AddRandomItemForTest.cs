/*
 * Each click draws a random item from a pool set to the highest player level and the last season's
 * event, and adds it to the inventory. Upgrades and pieces are also recorded on GlobalClass. If
 * the generator yields nothing, the click has no effect.
 */
namespace Darodo.Developer;

/// <summary>A tester's button that adds a drop from the end of the game to the inventory.</summary>
public sealed class AddRandomItemForTest : Component
{
    const int MaterialAmount = 5;

    protected override void OnClicked()
    {
        var pool = new DataLocal(
            DropType.Classic,
            HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL,
            HardcodedBalance._PRODUCTION_LAST_SEASONS_EVENT_INDEX
        );
        if (
            ItemGenerator.GenerateRandomItem(pool, forceSameRarity: false, excludeGeneratedCollectables: true)
            is not { } item
        )
            return;
        // Set before AddItem, so the inventory is handed the full amount.
        if (item.type == ItemTypes.Material)
            item.amount = MaterialAmount;
        Inventory.AddItem(item, "");
        if (item.type == ItemTypes.Upgrade)
            GlobalClass.Instance.upgradeRecieved = item;
        else if (item.type == ItemTypes.Piece)
            GlobalClass.Instance.collectableRecieved = item;
    }
}
