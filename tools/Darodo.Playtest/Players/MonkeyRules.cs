/*
 * Holds a play session to rules about balances, car ownership, charges and dialogs, and throws
 * PlaytestFailure when one is broken. The caller notes the screen's numbers with NoteWhatIsShown
 * before it acts and calls Check afterwards. Charges made in between reach CompareWithShown
 * through the static currencyTaken event; it only stores a complaint in unseenCharge, which the
 * next Check throws. Dispose has to be called to unhook that handler, or the event keeps this
 * object alive and listening.
 */
using System.Text.RegularExpressions;

namespace Darodo.Playtest;

/// <summary>What must hold whatever a <see cref="Monkey"/> does.</summary>
sealed partial class MonkeyRules : IDisposable
{
    const int RememberedSteps = 6;

    /// <summary>Fines for wrecks come with the results, which list them.</summary>
    const string RaceActions = "act_";

    /// <summary>
    /// Tried in this order: the first name with a clickable control decides which dialog is meant,
    /// and later names are then not looked at.
    /// </summary>
    static readonly string[] WaysOut = ["close", "cancel", "no", "not_now", "ok", "back", "hud_resume"];

    readonly Playtester game;
    readonly Queue<HashSet<int>> numbersShown = [];
    /// <summary>
    /// Holds the first complaint only, as later charges do not overwrite it, and is never cleared.
    /// </summary>
    string? unseenCharge;

    public MonkeyRules(Playtester game)
    {
        this.game = game;
        UserSettings.currencyTaken += CompareWithShown;
    }

    public void Dispose() => UserSettings.currencyTaken -= CompareWithShown;

    /// <summary>Remembers every number on the screen, any of which may be the price of what is clicked next.</summary>
    public void NoteWhatIsShown()
    {
        // A run of digits too long for an int is stored as -1 instead of throwing.
        numbersShown.Enqueue([
            .. WidgetProbe
                .ShownLabels()
                .SelectMany(label => Digits().Matches(label.Layout.PlainText))
                .Select(number => int.TryParse(number.ValueSpan, out int value) ? value : -1),
        ]);
        // With the seventh set the oldest goes, so a price still counts after the screen that
        // showed it has closed.
        if (numbersShown.Count > RememberedSteps)
            numbersShown.Dequeue();
    }

    public void Check()
    {
        var player = UserSettings.Instance;
        Require(unseenCharge is null, unseenCharge!);
        Require(
            long.Min(long.Min(player.Cash, player.Credits), long.Min(player.Xp, player.Medals)) >= 0
                && Fuel2.Amount >= 0
                && CupTickets.Amount >= 0,
            "A balance is negative."
        );
        if (
            SceneManager.Instance.IfAlive() is { IsActive: true, carsInfo: [var car, ..] }
            && Scene.CurrentIndex != AppLoader.TutorialScene
        )
            Require(
                player.CarOwned((CarIDs)car.carID),
                $"The race is driven in {(CarIDs)car.carID}, which is not owned."
            );
    }

    /// <summary>Presses a key. Escape and its like must close a dialog that has a button for that.</summary>
    public void Press(Key key, float seconds)
    {
        // Looked up before the key goes down, because a dialog that closes could not be found
        // afterwards. During a guided step nothing is demanded of the key.
        var dialog = key is Key.Escape or Pad.East && !IsGuided ? DialogToLeave() : null;
        game.Hold(key, seconds);
        if (dialog is null)
            return;
        game.Wait(1);
        Require(dialog.IfAlive() is not { ActiveInTree: true }, $"{key} did not close {dialog.Path}.");
    }

    /// <summary>The dialog on top, if a click could close it.</summary>
    public static Node? DialogToLeave() =>
        WaysOut
            .Select(WidgetProbe.FindControl)
            .FirstOrDefault(button => button is not null && WidgetProbe.ClickPoint(button) is not null)
            ?.GetAbove<Panel>()
            ?.Node
            is { } dialog
        && dialog.Child("Window") is not null
            ? dialog
            : null;

    static bool IsGuided => TutorialPanel.instance?.HasActiveStep() == true;

    void CompareWithShown(int amount, int currency, string source, string category)
    {
        // Charges come as negative amounts: -250 passes if 250 is in any remembered set.
        if (!source.StartsWith(RaceActions) && !numbersShown.Any(numbers => numbers.Contains(-amount)))
            unseenCharge ??=
                $"{-amount} of currency {currency} went for \"{source}\", a price that was not shown.";
    }

    static void Require(bool holds, string complaint)
    {
        if (!holds)
            throw new PlaytestFailure(complaint);
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
