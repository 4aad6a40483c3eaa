/*
 * Stocks the player with chosen materials, then clicks through the parts of the upgrade screen and
 * on to the materials. The stock decides which state each part shows, so it must match the names
 * of the pictures.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the car upgrade screen and the materials inventory.</summary>
public sealed class UpgradeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        album.SettleSeconds = 2;
        game.OpenMenu(
            TestProfile.MidCampaign,
            prepare: () =>
            {
                // Speed gets four times a stage's cost, as one stage is installed on the way.
                // Nitro gets no supply of its own, for the picture of a shortage.
                Supplies.ForStage(Stages.DataOf(CarParts.Speed), times: 4);
                Supplies.ForStage(Stages.DataOf(CarParts.Health), times: 2);
                foreach (int number in (int[])[78, 83, 86, 91, 95, 99])
                    Supplies.Material($"m_{number}", 1);
                var car = UserSettings.Instance.getCurrentCar()!;
                // The rebuild follows this change, so that it works from the new stage.
                car.SetStageForCarPart(CarParts.Ram, car.GetMaxFakeLevel());
                UserSettings.Instance.RebuildAllUpgradesForAllOwnedCars();
            }
        );
        game.ClickWayTo<CarUpgradePanel>();
        album.Visit("upgrades-weapon");
        album.Visit("upgrades-speed", "Part Speed");
        album.Visit("upgrades-speed-installed", "Stage up", "yes");
        album.Visit("upgrades-nitro-short", "Part Nitro");
        album.Visit("upgrades-ram-maxed", "Part Ram");
        album.Visit("upgrades-health", "Part Health");
        album.Visit("upgrades-car-level", "Car level");
        album.Visit("materials", "materials_title");
        // Clicks whichever material is listed first; an empty inventory would throw here.
        album.Visit("materials-sell", Inventory.GetMaterials()[0].name);
    }
}
