/*
 * Walks from the weapon screen through a series of popups to the tuners, the boosters and the
 * mechanic, in one menu session. Each Visit clicks onward from the screen that the step before it
 * left open, so the order of the steps is part of the script. Popups with no click path here go
 * through Open instead.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the weapon screen, the blueprint popups, and the screens of boosters and the mechanic.</summary>
public sealed class ArmouryGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    /// <summary>
    /// The stock is added while the menu is being prepared, so the first screen already reflects
    /// it.
    /// </summary>
    public void Shoot(Playtester game, Album album)
    {
        album.SettleSeconds = 2;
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
        // Names no control, so it pictures whatever the menu opened on.
        album.Visit("blueprint-first");
        album.Visit("weapons-blueprints", "blueprint_view");
        album.Visit("weapons-offer", "Machinegun");
        album.Visit("weapons-bought", "purchase", "yes");
        album.Visit("weapons-owned", "RocketLauncher");
        album.Visit("weapons-mine", "Mine");
        album.Visit("weapons-bombs", "Funnybombs");
        album.Visit("blueprint-none", "DrainGun");
        game.Click("close");

        Open<CollectableCompletePanel>(popup => popup.ShowPanel(CarIDs.MotorheartPro));
        Open<CarRequiredPopup>(popup => popup.Init(UserSettings.Instance.CarID));
        Open<WeaponRequiredPopup>(popup => popup.Init(WeaponType.Mortar));
        Open<InstalledWeaponRequiredPanel>();
        Open<WeaponMissing>();
        Open<WeaponRecomendPopup>();

        // Runs the advisor on event 40, where this profile stands, before the tuners panel is
        // turned on.
        SeasonController.RaceAdvisor.Instance.Analyze(SeasonController.Instance.events[40]);
        Playtester.InMenu<TunersPanel>().Node.Active = true;
        album.Visit("tuners", "Add Nitro", "Add Damage");
        game.Click("cancel");

        (Economy.lockedFeatureLevel, GlobalClass.disableMechanic) = (0, false);
        // The feature lock and the mechanic's switch were lifted just before this, so only the
        // pictures from here on show the unlocked garage.
        album.Visit("garage-unlocked", "b_Back");
        album.Visit("boosters", "boosters_title");
        album.Visit("boosters-offer", "Booster Health");
        album.Visit("upgrades-unlocked", "b_carLevel");
        album.Visit("mechanic", "Mechanic");

        // AddPopup leaves its popup open, so the click on close clears the way for the next one.
        void Open<T>(Action<T>? fill = null)
            where T : Component
        {
            album.AddPopup(fill);
            game.Click("close");
        }
    }
}
