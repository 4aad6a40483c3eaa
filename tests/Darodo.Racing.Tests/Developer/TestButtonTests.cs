/*
 * Clicks nodes that carry developer buttons and checks what this leaves in the fuel, the settings
 * and the inventory.
 */
namespace Darodo.Racing.Tests.Developer;

public sealed class TestButtonTests : GameTest
{
    [Fact]
    public void Fuel_is_added_and_the_survey_is_offered_again()
    {
        Fuel2.Amount = 2;
        LocalSettings.Set("survey_taken", 1);

        Pointer.Click(new Node("Button").With(new Add1Fuel(), new ResetSurvey()));

        // The fallback of 1 tells a stored 0 from a missing key.
        Assert.Equal((3, 0), (Fuel2.Amount, LocalSettings.Int("survey_taken", 1)));
    }

    [Fact]
    public void Random_materials_come_in_fives_and_a_piece_is_handed_to_the_reward_screens()
    {
        var button = new Node("Button").With(new AddRandomItemForTest());

        // About one draw in a hundred is a piece.
        for (int i = 0; i < 5000 && (i < 20 || GlobalClass.Instance.collectableRecieved == null); i++)
            Pointer.Click(button);

        // Comparing with [0] also fails when no material came at all.
        Assert.Equal([0], Inventory.GetMaterials().Select(material => material.amount % 5).Distinct());

        Assert.True(Inventory.HasCollectableItem(GlobalClass.Instance.collectableRecieved!.name));
    }
}
