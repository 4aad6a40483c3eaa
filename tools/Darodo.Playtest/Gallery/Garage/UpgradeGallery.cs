namespace Darodo.Playtest;

/// <summary>Pictures the car upgrade screen and the materials inventory.</summary>
public sealed class UpgradeGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(
            TestProfile.MidCampaign,
            prepare: () =>
            {
                Supplies.ForStage(Stages.DataOf(CarParts.Speed), times: 4);
                Supplies.ForStage(Stages.DataOf(CarParts.Health), times: 2);
                foreach (int number in (int[])[78, 83, 86, 91, 95, 99])
                    Supplies.Material($"m_{number}", 1);
                UserSettings.Car car = UserSettings.Instance.getCurrentCar()!;
                car.SetStageForCarPart(CarParts.Ram, car.GetMaxFakeLevel());
                UserSettings.Instance.RebuildAllUpgradesForAllOwnedCars();
            }
        );
        game.ClickWayTo<CarUpgradePanel>();
        Visit("upgrades-weapon");
        Visit("upgrades-speed", "Part Speed");
        Visit("upgrades-speed-installed", "Stage up", "yes");
        Visit("upgrades-nitro-short", "Part Nitro");
        Visit("upgrades-ram-maxed", "Part Ram");
        Visit("upgrades-health", "Part Health");
        Visit("upgrades-car-level", "Car level");
        Visit("materials", "materials_title");
        Visit("materials-sell", Inventory.GetMaterials()[0].name);

        void Visit(string name, params string[] clicks)
        {
            foreach (string button in clicks)
                game.Click(button);
            game.Wait(2);
            album.Add(name);
        }
    }
}
