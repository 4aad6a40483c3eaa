/*
 * Checks that the story's pop-ups and cut-scene frames belong to events at which they can be
 * shown, and that their texts and pictures exist. Event ids are indices into the campaign's
 * events, apart from the two special ids for intro and outro.
 */
namespace Darodo.Playtest;

// The cut-scenes and the pop-ups between races.
public sealed partial class TableLint
{
    void CheckStory()
    {
        var frames = Cutscenes.Instance.Frames;
        var popUps = Cutscenes.Instance.PopUps;
        Require(frames.Any(frame => frame.eventId == Cutscenes.IntroEvent), "The story has no intro");
        Require(frames.Any(frame => frame.eventId == Cutscenes.OutroEvent), "The story has no outro");
        // With 100 events this asks for a pop-up on event 99 that needs a win, and for one of
        // either sort on event 98.
        Require(
            popUps.Any(popUp => popUp.eventId == Events.Count - 1 && popUp.winneeded)
                && popUps.Any(popUp => popUp.eventId == Events.Count - 2),
            "The outro plays only after a pop-up on each of the last two events"
        );

        foreach (var popUp in popUps)
        {
            Require(
                popUp.eventId >= 0 && popUp.eventId < Events.Count,
                $"Pop-up {popUp.textID} belongs to no event"
            );
            RequireText(Strings.Instance.Storyline, popUp.textID);
        }
        foreach (var frame in frames)
        {
            string picture = CutscenesPanel.PictureOf(frame);
            Require(Assets.Has<Template>(picture), $"No picture {picture}");
            Require(CanPlayBefore(frame.eventId), $"Frame {frame.textID} would never be shown");
            // The id "none" marks a frame without words, which needs no text.
            if (frame.textID != "none")
                RequireText(Strings.Instance.Cutscenes, frame.textID);
        }
    }

    // A chapter's first event shows the chapter's intro instead.
    static bool CanPlayBefore(int eventId) =>
        eventId is Cutscenes.IntroEvent or Cutscenes.OutroEvent
        || (eventId >= 0 && eventId < Events.Count && !CutscenesPanel.OpensChapter(eventId));
}
