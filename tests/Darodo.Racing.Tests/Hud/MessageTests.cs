/*
 * Checks the passing texts of the race screen, which are the centre messages, the pop-up lines and
 * the damage numbers, and the combo counts that quick kills add up to. The results hang on
 * simulated time: Run lets seconds pass between an event and the look at what is still shown or
 * counted.
 */
namespace Darodo.Racing.Tests.Hud;

public sealed class MessageTests : RaceScreenTest
{
    [Fact]
    public void Centre_messages_take_turns_and_report_once_when_all_are_gone()
    {
        Begin<UIRace>(RaceType.Race);
        var queue = Hud.centerMessage;
        int finished = 0;
        queue.messagesFinished += () => finished++;
        queue.AddMessage("white", "yellow", whiteFirst: true, false, false);
        // With whiteFirst off, the first text goes to the yellow label, and that one stands on the
        // left.
        queue.AddMessage("left", "right", whiteFirst: false, true, true);
        Assert.True(queue.l_text.Node.LocalPosition.X < queue.l_yellow_text.Node.LocalPosition.X);

        queue.SkipMessage();
        // A second skip while the first message is leaving must not cost the queue its next
        // message.
        queue.SkipMessage();
        Run(0.5f);
        Assert.Equal(("left", "right", 0), (queue.l_yellow_text.Text, queue.l_text.Text, finished));
        // The pair is centred as one: if the left label starts at -50, the right one ends at 50.
        Assert.Equal(
            -queue.l_yellow_text.Node.LocalPosition.X,
            queue.l_text.Node.LocalPosition.X + queue.l_text.Width,
            0.01
        );

        Run(2.5f);
        Assert.Equal((1, false), (finished, queue.l_text.Enabled));
    }

    [Fact]
    public void A_full_pop_up_stack_loses_its_oldest_line_and_the_rest_fade_in_turn()
    {
        Begin<UIRace>(RaceType.Race);
        var stack = Hud.Node.Require<PopupTexts>();
        for (int i = 1; i <= 9; i++)
        {
            stack.AddMessage($"{i}");
            Run(0.2f);
        }
        Assert.Equal(["9", "8", "7", "6", "5", "4", "3", "2"], PopUps);
        Run(2.5f);
        Assert.Equal(["9", "8"], PopUps);
    }

    [Fact]
    public void Kills_within_five_seconds_of_each_other_make_a_combo()
    {
        Begin<UIRace>(RaceType.Race);
        // The kills fall at 0, 3, 7, 9 and 14.5 seconds. The first four make a double, a triple
        // and a madness kill in turn; the gap of 5.5 then ends the combo, so the fifth counts
        // alone.
        foreach (float wait in new[] { 3, 4, 2, 5.5f, 0 })
        {
            Kill(victim: 1, killer: 0);
            Run(wait);
        }
        var stats = Race.carsInfo[0].carAchievementStats!;
        Assert.Equal(
            (5, 1, 1, 1),
            (
                stats.numberOfKills,
                stats.numberOfDoubleKills,
                stats.numberOfTripleKills,
                stats.numberOfMadnessKills
            )
        );
    }

    [Fact]
    public void Dying_hides_the_gauges_but_not_the_message_until_the_respawn()
    {
        Begin<UIRace>(RaceType.Race);
        Run(1);
        Race.carsInfo[0].TakeDamage(1e6f, 1, 1, shooterID: 2, default, WeaponType.Machinegun);
        Run(0.5f);
        Assert.False(Hud._speedometer.ActiveInTree);
        Assert.Contains(Hud.centerMessage.l_text, WidgetProbe.ShownLabels());
        Assert.Equal(Race.carsInfo[2].playerName, Hud.centerMessage.l_text.Text);
        RunUntil(() => Hud._speedometer.ActiveInTree);
    }

    [Fact]
    public void Damage_numbers_in_quick_succession_stand_clear_of_each_other()
    {
        var numbers = new Node("Numbers").Add<FloatingText>();
        for (int hit = 0; hit < 8; hit++, Run(0.3f))
            numbers.Add(-10, Color.White);

        float[] heights =
        [
            .. numbers.Node.GetAllBelow<Label>().Select(label => label.Node.LocalPosition.Y).Order(),
        ];
        Assert.Equal(3, heights.Length);
        Assert.All(
            heights.Zip(heights[1..]),
            pair => Assert.True(pair.Second - pair.First > 0.8f * numbers.FontSize)
        );
    }
}
