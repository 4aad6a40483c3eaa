/*
 * Rewards the current car's level as given by GetFakeLevel, adding fuel by units; a current car
 * must exist.
 */
namespace Darodo.Menus;

/// <summary>The rewards of a new car level.</summary>
public sealed class CarLevelUpPanel() : LevelUpScreen<CarLevelUpPanel>("_level_up", "faucet_levelup_car")
{
    protected override List<Item> Rewards() =>
        Economy.Instance.GenerateCarUpItems(UserSettings.Instance.getCurrentCar()!.GetFakeLevel());

    protected override void GiveFuel(int units) => Fuel2.RefillTank(units);
}
