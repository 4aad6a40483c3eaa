/*
 * Exercises what Give does to the inventory and the profile: currency raises a balance, materials
 * stack in one entry, and boosters take one entry per unit. The last missing piece of a collection
 * uses up its pieces and puts a car or weapon in the profile. Held lists the item names in order,
 * so the assertions check sequence as well as content.
 */
namespace Darodo.Career.Tests.Items;

public class InventoryTests : SmallCatalogueTest
{
    static IEnumerable<string> Held => Inventory.GetNonUpgradeItems().Select(item => item.name);

    [Fact]
    public void Currency_is_granted_materials_stack_and_boosters_do_not()
    {
        long medals = Profile.Medals;
        Give(Currencies.Medals, 5);
        Give("m_1", 3);
        Give("booster_nitro", 3);
        // Two of the same piece leave a single entry, whereas three boosters make three entries,
        // of which RemoveBooster takes one.
        Give("c_oscar_2", 2);
        Inventory.RemoveBooster(BoosterType.Nitro);

        Assert.Equal(medals + 5, Profile.Medals);
        Assert.Equal(["m_1", "booster_nitro", "booster_nitro", "c_oscar_2"], Held);
        Assert.Equal(3, Inventory.GetMaterialCount("m_1"));
    }

    [Fact]
    public void Stacks_that_are_full_neither_overflow_nor_break_their_total()
    {
        Give("m_1");
        // m_1 already counts 1, so this sum passes the int range and must stop at the maximum; m_2
        // then pushes the total over in the same way.
        Inventory.IncrementMaterialAmount("m_1", int.MaxValue);
        Give("m_2");

        Assert.Equal(
            (int.MaxValue, int.MaxValue),
            (Inventory.GetMaterialCount("m_1"), Inventory.GetTotalMaterialsCount())
        );
    }

    [Fact]
    public void The_last_piece_grants_the_car_and_leaves_other_collections_alone()
    {
        var announced = new List<string>();
        Inventory.collectionComplete += announced.Add;
        // c_oscar_pro_1 shares the c_oscar prefix but counts for another collection, so c_oscar
        // still lacks its second piece after this loop.
        foreach (string piece in new[] { "c_oscar_1", "c_oscar_pro_1", "c_oil_1", "c_oscar_3" })
            Give(piece);
        Assert.False(Profile.CarOwned(CarIDs.Oscar));

        Give("c_oscar_2");

        Assert.True(
            Profile.CarOwned(CarIDs.Oscar) && Inventory.DidWeReceiveANewCarOrWeaponWhenWeAddedLastItem()
        );
        Assert.Equal(["car_oscar"], announced);
        Assert.Equal(["c_oscar_pro_1", "c_oil_1"], Held);
        Assert.Null(Inventory.GetFirstCollectedWeapon());
        Assert.Equal(CarIDs.Oscar, Inventory.GetFirstCollectedCar()?.car);
        Assert.False(Inventory.HasCollectedItems());
    }

    [Fact]
    public void Collecting_a_weapon_again_does_not_add_it_twice()
    {
        foreach (string piece in new[] { "c_oil_1", "c_oil_2", "c_oil_1", "c_oil_2" })
            Give(piece);

        Assert.Single(Profile.GetWeaponList(), weapon => weapon.weaponID == WeaponType.Oil);
        Assert.Empty(Held);
    }

    [Fact]
    public void A_completed_collection_is_saved_whole_even_if_the_game_is_then_killed()
    {
        Give("c_oil_1");
        Give("c_oil_2");

        // The kill follows the last piece directly, so Give itself must already have saved the
        // weapon, the removal of the pieces and the pending reward.
        Restart(killed: true);

        Assert.True(Profile.WeaponOwned(WeaponType.Oil));
        Assert.Empty(Held);
        Assert.Equal(WeaponType.Oil, Inventory.GetFirstCollectedWeapon()?.weapon);
    }
}
