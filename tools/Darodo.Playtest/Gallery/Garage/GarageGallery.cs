/*
 * Opens the menu on the garage and follows its controls from showroom to car shop, finder and
 * paint shop, then reopens it with no car. The local Show prefixes each name with "garage-" and
 * hands the clicks to Album.Visit, so each step starts from the screen the last one left.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the showroom, the home screen, the car shop, the paint shop and the item finder.</summary>
public sealed class GarageGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        album.SettleSeconds = 2.5f;
        game.OpenMenu(TestProfile.MidCampaign, GlobalClass.Panel.Garage, HoldABlueprint);
        Show("home", "close");
        Show("home-without-menu", "Neon sign");
        Show("weapon-slot", "Neon sign", "garage_front");
        Show("weapon-not-owned", "Choose Machinegun");
        Show("observation", "not_now", "garage_front", "eye");
        // Three pulls of 600 to the right, from 500 to 1100, turn the view further than one pull
        // would.
        for (int pull = 0; pull < 3; pull++)
            game.Drag(new(500, 540), new(1100, 540), 1.5f);
        Show("observation-turned");

        ShowEffect("scan", GarageEffectsHandler.EffectType.Rebuild);
        ShowEffect("unveiling", GarageEffectsHandler.EffectType.CarCollectionCompleted);

        Show("cars", "b_Back", "garage_cars");
        ShowCar("cars-for-sale", CarIDs.Space);
        ShowCar("cars-blueprint", BlueprintCar);
        Show("finder-blueprint", "cars_find");
        game.Click("close");
        // Opens the finder by a direct call with a material's id; the later call without one gives
        // the experience page.
        PopupFinder.Instance!.Show("m_70");
        Show("finder-material");

        game.Click("close");
        PopupFinder.Instance.Show();
        Show("finder-experience");

        Show("paint", "close", "b_Back", "garage_paint", "paint_finish_metallic", "Paint 5");
        Show("paint-glass", "paint_tab_glass", "Paint 2");
        Show("paint-rims", "paint_tab_rims", "Rim 3");

        // Reopening the menu drops the screens opened so far, so this comes last.
        game.OpenMenu(prepare: () => UserSettings.Instance.CarID = CarIDs.None);
        Show("empty");

        void Show(string name, params string[] clicks) => album.Visit($"garage-{name}", clicks);

        // Pictures the effect 0.7 seconds in, while it is under way, then waits 2 more seconds
        // before the next step.
        void ShowEffect(string name, GarageEffectsHandler.EffectType effect)
        {
            GarageEffectsHandler.Instance!.ApplyEffect(effect);
            album.AddAfter(0.7f, $"garage-{name}");
            game.Wait(2);
        }

        void ShowCar(string name, CarIDs car)
        {
            game.ChooseInCarShop(car);
            Show(name);
        }
    }

    /// <summary>
    /// The first car on sale that is collected by blueprint. First throws if there is none. The
    /// held piece and the shop picture both use it, so they agree on the car.
    /// </summary>
    static CarIDs BlueprintCar => CarRoster.Sold.First(Items.Instance.GetCarIsCollectable);

    static void HoldABlueprint() =>
        Inventory.AddItem(
            new() { name = EnumHandler.Get_CarCollectable_ByID(BlueprintCar) + "_0", type = ItemTypes.Piece },
            ""
        );
}
