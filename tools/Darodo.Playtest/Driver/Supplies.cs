/*
 * Makes items with ItemGenerator and adds them straight to the player's Inventory, so that a
 * screen can be staged without playing for its loot.
 */
namespace Darodo.Playtest;

/// <summary>Puts loot into the inventory, as races and crates would.</summary>
public static class Supplies
{
    public static void Material(string id, int amount) =>
        Inventory.AddItem(ItemGenerator.HelperGenerateMaterialItem(id, amount), "playtest");

    /// <summary>
    /// With times at 4, a slot that needs 3 of a material adds 12.
    /// </summary>
    public static void ForStage(StageData stage, int times = 1)
    {
        foreach (var slot in stage.UsedSlots)
            Material(slot.materialId, slot.materialCount * times);
    }

    public static void Blueprint(string piece) =>
        Inventory.AddItem(ItemGenerator.HelperGenerateCollectableItem(piece), "playtest");
}
