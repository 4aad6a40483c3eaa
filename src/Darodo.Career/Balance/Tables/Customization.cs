/*
 * Loads the price of each paint and rim type from the "customization" rows of economy2.json and
 * answers cost lookups by type. Init must fill the array before a lookup can find anything.
 * DemandKnownNames then checks that no type but None lacks a row.
 */
namespace Darodo.Career;

/// <summary>The prices of paint and rims. They share the economy's file but are read only once a run.</summary>
public sealed class Customization : BalanceTable<Customization>
{
    public CustomizationAsset[] assets = [];

    public override void Init() =>
        assets = TableFile
            .Read("economy2.json")["customization"]
            .Rows(row => new CustomizationAsset(
                EnumHandler.Get_CustomizationAssetType_ByNamePart(row["param"].Text),
                row["soft"].Int,
                row["prem"].Int
            ));

    public int GetCustomizationAssetCost(CustomizationAssetType typeIn, bool softCost)
    {
        // Without a match, Array.Find returns a default struct, so the price comes out as 0.
        var asset = Array.Find(assets, asset => asset.type == typeIn);
        return softCost ? asset.costSoft : asset.costPrem;
    }

    protected override void DemandKnownNames()
    {
        // Walks the enum rather than the rows, so a newly added type also needs a row.
        foreach (var type in Enum.GetValues<CustomizationAssetType>())
            if (type != CustomizationAssetType.None && !Array.Exists(assets, asset => asset.type == type))
                throw new InvalidDataException($"{type} has no price, and would be free.");
    }

    public readonly record struct CustomizationAsset(CustomizationAssetType type, int costSoft, int costPrem);
}
