/*
 * Checks the string and enum conversions of EnumHandler, which need no game fixture because the
 * lookups are called directly with fixed input. Names are built from values and read back,
 * blueprint names are split into car or weapon, and inputs that a lookup does not cover must give
 * that lookup's own fallback.
 */
namespace Darodo.Career.Tests.Balance;

public sealed class EnumHandlerTests
{
    [Fact]
    public void Every_id_reads_back_as_the_value_it_was_built_from()
    {
        Assert.All(
            Enum.GetValues<CarIDs>(),
            car => Assert.Equal(car, EnumHandler.Get_CarID_ByNamePart(EnumHandler.Get_CarName_ByID(car)))
        );
        Assert.All(
            Enum.GetValues<IapPacks>(),
            pack => Assert.Equal(pack, EnumHandler.Get_IapType_ByNamePart($"shop.{pack}"))
        );
        // Only values up to Boosters have to survive the round trip; those above it are filtered
        // out before the comparison.
        Assert.All(
            Enum.GetValues<FeatureUnlock>().Where(feature => feature <= FeatureUnlock.Boosters),
            feature =>
                Assert.Equal(
                    feature,
                    EnumHandler.Get_FeatureUnlock_ByNamePart(EnumHandler.GetFeatureUnlockTypeNameById(feature))
                )
        );
    }

    /// <summary>
    /// Each piece goes through both lookups, so a car blueprint must give no weapon and the
    /// reverse. The spelling counts: "c_pantherra_2" finds Panthera and "c_panthera_2" finds
    /// nothing, while a bare "oil" without the "c_" prefix is no blueprint.
    /// </summary>
    [Theory]
    [InlineData("c_necrolancer_pro_1", CarIDs.NecrolancerPro, WeaponType.None)]
    [InlineData("c_pantherra_2", CarIDs.Panthera, WeaponType.None)]
    [InlineData("c_panthera_2", CarIDs.None, WeaponType.None)]
    [InlineData("c_rusty_inspector_1", CarIDs.Inspector, WeaponType.None)]
    [InlineData("c_oil_3", CarIDs.None, WeaponType.Oil)]
    [InlineData("c_mortar_missile_1", CarIDs.None, WeaponType.RocketLauncher)]
    [InlineData("oil", CarIDs.None, WeaponType.None)]
    public void A_blueprint_names_its_car_or_weapon(string piece, CarIDs car, WeaponType weapon) =>
        Assert.Equal(
            (car, weapon),
            (EnumHandler.GetCarIdGivenCollectionPart(piece), EnumHandler.GetWeaponIdGivenCollectionPart(piece))
        );

    [Fact]
    public void Values_outside_a_table_get_its_fallback()
    {
        Assert.Equal("weapon_", EnumHandler.Get_WeaponName_ByID(WeaponType.Homing));
        Assert.Equal("e_none", EnumHandler.GetPrincipalEffectNameGiveWeaponType(WeaponType.Homing));
        Assert.Equal("upgrade_nitro", EnumHandler.GetUpgradeNameByCarpart(CarParts.None));
        Assert.Equal("+", EnumHandler.GetCarGradeName(4, 1));
        Assert.Equal(CarIDs.None, EnumHandler.GetProCarByCarID(CarIDs.Car33));
        Assert.Equal(CarIDs.Necrolancer, EnumHandler.BossIdToCar(16));
        Assert.Equal((7, -1), (EnumHandler.GetTrackIDByName("sb"), EnumHandler.GetTrackIDByName(null)));
    }
}
