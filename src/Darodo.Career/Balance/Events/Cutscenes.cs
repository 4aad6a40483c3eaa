/*
 * Loads the story table and decides which frame or pop-up comes next. Init fills two arrays, and a
 * record's position in its array is its id: the IsExpected methods hand such ids out, and
 * GetCutScene and GetPopUp take them back. Whether a pop-up is due rests on two saved settings:
 * MarkPopUpShow writes them after a race and CanShowPopUp reads them later, so the first has to
 * run before the second.
 */
namespace Darodo.Career;

/// <summary>The story table: each campaign event's cut-scene frames and pop-ups, and when the pop-ups are due.</summary>
public sealed class Cutscenes : BalanceTable<Cutscenes>
{
    public const int IntroEvent = -1;
    public const int OutroEvent = -2;
    public const string IntroSeenKey = "tutCutscene";
    public const string OutroSeenKey = "outCutscene";
    public const string FramesSeenKey = "showCutscene";
    public const string PopUpsDueKey = "popUpStoryShow";
    public const string ResultsKey = "eventReplayCounter";
    const string FileName = "storyline_popups2.json";

    /// <summary>Without a character, it is the curator who speaks.</summary>
    public sealed record PopUp(int eventId, int finish, bool winneeded, CarIDs character, string textID);

    public sealed record Cutscene(int eventId, CarIDs character, int sceneindex, string textID);

    public readonly record struct CutsceneToShow(int cutsceneId)
    {
        public bool haveToShow => cutsceneId >= 0;
    }

    public readonly record struct PopUpToShow(int popUpId, bool needsWin = false)
    {
        public bool haveToShow => popUpId >= 0;
    }

    public PopUp[] PopUps { get; private set; } = [];
    public Cutscene[] Frames { get; private set; } = [];

    public override void Init()
    {
        var table = Read();
        PopUps = table["popups"]
            .Rows(row => new PopUp(
                row["eventid"].Int,
                row["finish"].Int,
                row["winneeded"].IsOne,
                SpeakerOf(row),
                row["textid"].Text
            ));
        Frames = table["cutscenes"]
            .Rows(row => new Cutscene(
                row["eventid"].Int,
                SpeakerOf(row),
                row["sceneindex"].Int,
                row["textid"].Text
            ));
    }

    public Cutscene GetCutScene(int cutsceneIndex) => Frames[cutsceneIndex];

    public PopUp GetPopUp(int popUpIndex) => PopUps[popUpIndex];

    /// <param name="counterIn">How many of the event's frames have been shown.</param>
    public CutsceneToShow IsCutsceneExpected(int eventId, int counterIn) =>
        new(IndexOf(Frames, frame => frame.eventId == eventId, counterIn));

    public PopUpToShow IsPopUpExpected(int eventId, int counterIn, bool won)
    {
        int id = IndexOf(PopUps, popUp => popUp.eventId == eventId, counterIn);
        // A pop-up that needs a win blocks the event's later ones after a loss: the answer is -1,
        // and the search does not go on to the next.
        return id < 0 || (PopUps[id].winneeded && !won) ? new(-1) : new(id, PopUps[id].winneeded);
    }

    /// <summary>After each offline race, before the campaign moves on.</summary>
    public void MarkPopUpShow(int eventId, bool won)
    {
        var first = IsPopUpExpected(eventId, 0, won);
        int results = LocalSettings.Int(ResultsKey);
        // Here the count is still the one from before this race. A pop-up that needs a win is due
        // after every win, another one only after the event's first result: the first race sets 1,
        // a replay sets 0.
        LocalSettings.Set(PopUpsDueKey, first.haveToShow && (first.needsWin || results == 0) ? 1 : 0);
        LocalSettings.Set(ResultsKey, results + 1);
    }

    /// <summary>The pop-up to show after <paramref name="counter"/> others, or -1.</summary>
    public int CanShowPopUp(int eventId, int counter)
    {
        if (LocalSettings.Int(PopUpsDueKey) != 1)
            return -1;
        // MarkPopUpShow adds one to the count, so 0 is read as a campaign that has already
        // advanced. The pop-ups then belong to the previous playable event, which counts as won.
        bool movedOn = LocalSettings.Int(ResultsKey) == 0;
        return IsPopUpExpected(
            movedOn ? SeasonController.Instance.GetPrevValidEventId(eventId) : eventId,
            counter,
            won: movedOn
        ).popUpId;
    }

    static CarIDs SpeakerOf(Json row) => EnumHandler.Get_CarID_ByNamePart(row["character"].Text);

    /// <summary>
    /// With matches at positions 4, 5 and 9, skipping 2 gives 9 and skipping 3 gives -1.
    /// </summary>
    static int IndexOf<T>(T[] records, Func<T, bool> matches, int skipped) =>
        Enumerable.Range(0, records.Length).Where(id => matches(records[id])).Skip(skipped).FirstOrDefault(-1);

    static Json Read()
    {
        try
        {
            return TableFile.Read(FileName);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            // A file error is logged and answered with an absent table; other exceptions go on to
            // the caller.
            TqDebug.LogError("Something went wrong with the loading of " + DataFolder.File(FileName));
            return Json.Absent;
        }
    }
}
