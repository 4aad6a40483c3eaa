namespace Darodo.Playtest;

/// <summary>Pictures the weapon screen, the blueprint popups, and the screens that no button leads to.</summary>
public sealed class ArmouryGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(
            TestProfile.MidCampaign,
            prepare: () =>
            {
                Supplies.Blueprint("c_mortar_1");
                Supplies.ForStage(Stages.DataOf(WeaponType.RocketLauncher));
                Inventory.AddItem(ItemGenerator.HelperGenerateBoosterItem("booster_shield"), "");
                UserSettings.Instance.getCurrentCar()!.wearout_current = 3;
            }
        );
        Visit("blueprint-first");
        Visit("weapons-blueprints", "blueprint_view");
        Visit("weapons-offer", "Machinegun");
        Visit("weapons-bought", "purchase", "yes");
        Visit("weapons-owned", "RocketLauncher");
        Visit("weapons-mine", "Mine");
        Visit("weapons-bombs", "Funnybombs");
        Visit("blueprint-none", "DrainGun");
        game.Click("close");

        Open<CollectableCompletePanel>(popup => popup.ShowPanel(CarIDs.MotorheartPro));
        Open<CarRequiredPopup>(popup => popup.Init(UserSettings.Instance.CarID));
        Open<WeaponRequiredPopup>(popup => popup.Init(WeaponType.Mortar));
        Open<InstalledWeaponRequiredPanel>();
        Open<WeaponMissing>();
        Open<WeaponRecomendPopup>();

        SeasonController.RaceAdvisor.Instance.Analyze(SeasonController.Instance.events[40]);
        Playtester.InMenu<TunersPanel>().Node.Active = true;
        Visit("tuners", "Add Nitro", "Add Damage");
        game.Click("cancel");

        game.ForceScreen<BoostersPanel>();
        Visit("boosters");
        Visit("boosters-offer", "Booster Health");
        game.ForceScreen<PanelMechanic>();
        Visit("mechanic");

        void Visit(string name, params string[] clicks)
        {
            foreach (string button in clicks)
                game.Click(button);
            game.Wait(2);
            album.Add(name);
        }

        void Open<T>(Action<T>? fill = null)
            where T : Component
        {
            T popup = Playtester.InMenu<T>();
            fill?.Invoke(popup);
            popup.Node.Active = true;
            Visit("popup-" + typeof(T).Name);
            game.Click("close");
        }
    }
}
