/*
 * Gives read access to the material and count that Init stored.
 */
namespace Darodo.Career;

public sealed partial class SlotData
{
    public string GetMaterialId() => materialId;

    public int GetMaterialCount() => materialCount;
}
