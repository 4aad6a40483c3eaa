/*
 * Holds each weapon type, apart from seven that are left out by name, against ten places that must
 * know it: tables, lists, name lookups and the model index. The test gathers one yes or no per
 * place and AssertListed turns the noes into one message, so a half-added weapon fails with the
 * full list of what it still lacks.
 */
namespace Darodo.Game.Tests;

/// <summary>Weapons are listed in several places, most of which pass over a missing one in silence.</summary>
public sealed class RosterTests : GameTest
{
    /// <summary>
    /// Taken from the enum by exclusion, so a newly added weapon type is tested without any change
    /// here.
    /// </summary>
    static IEnumerable<WeaponType> TrackWeapons =>
        Enum.GetValues<WeaponType>()
            .Except([
                WeaponType.None,
                WeaponType.Flame,
                WeaponType.Nitro,
                WeaponType.Shield,
                WeaponType.Homing,
                WeaponType.Special,
                WeaponType.Hit,
            ]);

    /// <summary>
    /// A weapon must be in the pickup list for its own side: a front weapon found only among
    /// BackWeapons counts as missing.
    /// </summary>
    [Fact]
    public void Every_weapon_has_a_name_its_numbers_a_model_a_slot_its_pictures_and_upgrades() =>
        Assert.All(
            TrackWeapons,
            weapon =>
                AssertListed(
                    ("EnumHandler", EnumHandler.GetWeaponNamePartByID(weapon) != ""),
                    ("weapons2.json", Weapons.Instance.GetGunInfoStruct(weapon).ammunition > 0),
                    ("WeaponHolder", WeaponHolder.GetWeaponIndex(weapon) >= 0),
                    ("WeaponInitializer", WeaponInitializer.wType.Contains(weapon)),
                    (
                        "WeaponPickUp",
                        (
                            EnumHandler.WeaponIsFront(weapon)
                                ? WeaponPickUp.FrontWeapons
                                : WeaponPickUp.BackWeapons
                        ).Contains(weapon)
                    ),
                    ("WeaponModuleFlat", WeaponModuleFlat.PlaneOrder.Contains(weapon)),
                    ("CardsPanel's pictures", CardsPanel.GetWeaponSpriteName(weapon) != ""),
                    ("CardInfo", CardInfo.PicturedWeapons.Contains(weapon)),
                    ("Items", Items.UpgradableWeapons.Contains(weapon)),
                    ("WeaponUpgradePanel", WeaponUpgradePanel.weapons.Contains(weapon))
                )
        );

    static void AssertListed(params (string Place, bool IsListed)[] places)
    {
        // The failures are gathered before the assertion, so one run names them together, as in
        // "Missing from CardInfo, Items."
        string[] lacking = [.. places.Where(each => !each.IsListed).Select(each => each.Place)];
        Assert.True(lacking is [], $"Missing from {string.Join(", ", lacking)}.");
    }
}
