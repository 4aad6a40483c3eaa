/*
 * Launches the game and carries out a text file's commands from top to bottom. Run splits each
 * line into words, and Perform picks the command by its first word and the number of words, then
 * calls the game. The first command that fails ends the script, and the error names its line.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Launches the game and plays a text file, a command a line. A line that starts with # is a comment.</summary>
sealed class ScriptVerb() : Verb("script", $"Launches the game and plays a text file. Commands: {Commands}")
{
    const string Commands =
        "click NAME-OR-CAPTION, key K, hold K SECONDS, wait SECONDS, until NAME-OR-TEXT, drag X Y X Y, wheel X Y NOTCHES, "
        + "type TEXT, pad BUTTON-NUMBER, pad AXIS VALUE, skip HOURS, expect PROFILE-KEY VALUE, autopilot, buttons, shot FILE.png";

    readonly Argument<FileInfo> file = new Argument<FileInfo>("FILE").AcceptExistingOnly();

    protected override IEnumerable<Symbol> Inputs => [file];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        game.Launch();
        // Index counts from 0, hence the + 1 in the message.
        foreach (var (index, line) in File.ReadLines(given.GetValue(file)!.FullName).Index())
        {
            try
            {
                // Runs of spaces count as one, and Perform joins words with single spaces, so a
                // caption or text with several spaces in a row cannot be given.
                Perform(
                    game,
                    line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                );
            }
            catch (Exception error) when (error is PlaytestFailure or FormatException or ArgumentException)
            {
                // Covers a failed command, a malformed number (FormatException) and an unknown
                // enum name (ArgumentException). Other exceptions pass through without the line's
                // number.
                throw new PlaytestFailure($"Line {index + 1}, \"{line}\": {error.Message}");
            }
        }
    }

    static void Perform(Playtester game, string[] words)
    {
        // The text after the command, for those that take a caption or file name with spaces:
        // "click New Game" gives "New Game". A blank line gives an empty string, which its case
        // does not use.
        string rest = string.Join(' ', words.Skip(1));
        switch (words)
        {
            // A blank line has no words. For a comment only the first character of the first word
            // counts, so "#note" needs no space after the #.
            case [] or [['#', ..], ..]:
                break;
            // The discard demands at least one word after the command, so a bare "click" falls
            // through to the error at the end.
            case ["click", _, ..]:
                game.Click(rest);
                break;
            case ["key", var key]:
                game.Press(Named<Key>(key));
                break;
            case ["hold", var key, var seconds]:
                game.Hold(Named<Key>(key), float.Parse(seconds));
                break;
            case ["wait", var seconds]:
                game.Wait(float.Parse(seconds));
                break;
            case ["until", _, ..]:
                game.Until(rest, seconds: 600);
                break;
            case ["drag", var x, var y, var toX, var toY]:
                game.Drag(Point(x, y), Point(toX, toY));
                break;
            case ["wheel", var x, var y, var notches]:
                game.Wheel(Point(x, y), float.Parse(notches));
                break;
            case ["type", _, ..]:
                game.Type(rest);
                break;
            // The number of words tells the two pad commands apart: "pad 3" presses
            // JoystickButton3, while a third word makes it an axis and its value.
            case ["pad", var button]:
                game.Press(Named<Key>("JoystickButton" + button));
                break;
            case ["pad", var axis, var value]:
                InputFeed.MovePadAxis(Named<PadAxis>(axis), float.Parse(value));
                break;
            case ["skip", var hours]:
                game.Skip(TimeSpan.FromHours(double.Parse(hours)));
                break;
            // The key is a single word; the words after it form the value, which may therefore
            // hold spaces.
            case ["expect", var key, _, ..]:
                Expect(key, string.Join(' ', words.Skip(2)));
                break;
            case ["autopilot"]:
                game.Autopilot();
                break;
            case ["buttons"]:
                Console.WriteLine(string.Join(", ", game.Buttons()));
                break;
            case ["shot", _, ..]:
                game.Shot(rest);
                break;
            default:
                throw new PlaytestFailure($"Not a command. There are: {Commands}");
        }
    }

    static void Expect(string key, string expected)
    {
        var profile = UserSettings.Instance.GetPlayerProfileJSON(encodeSensitiveDataToBase64: false);
        // The match is exact, including case. The message tells a differing value from a missing
        // key.
        if (profile[key].TextOrNull != expected)
            throw new PlaytestFailure(
                profile[key].Exists ? $"It is {profile[key]}." : "The profile has no such key."
            );
    }

    /// <summary>
    /// Ignores case. Enum.Parse throws ArgumentException for an unknown name, which Run reports
    /// with the line.
    /// </summary>
    static T Named<T>(string name)
        where T : struct, Enum => Enum.Parse<T>(name, ignoreCase: true);

    static Vector2 Point(string x, string y) => new(float.Parse(x), float.Parse(y));
}
