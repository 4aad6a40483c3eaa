/*
 * Builds the achievements page as a grid of eight plates, each pairing a goal with a function that
 * reads the current value. Line makes an AchievementView from that pair and gives it the
 * medallion, label and bar to update. Nothing is read from the profile while the page is being
 * built.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The milestones of a career, read from the profile.</summary>
static class AchievementsScreen
{
    const int Width = 1250;
    const int TextWidth = 860;

    /// <summary>
    /// Looked up on each use, so the readings follow the current Instance instead of holding an old
    /// one.
    /// </summary>
    static UserSettings Profile => UserSettings.Instance;
    /// <summary>
    /// The last played event must lie past the final duel: if that is at 90, then 90 gives false
    /// and 91 true. An empty duel list would throw.
    /// </summary>
    static bool HasBeatenMotorheart =>
        Profile.eventProgress.LastPlayedEventID > SeasonController.Instance.eventIndexAtDuel[^1];

    /// <summary>
    /// Level and League count from zero, hence the + 1: League 9 reads as 10 and equals its goal.
    /// Yes-or-no milestones read as 1 or 0 against a goal of 1. Grid cells exceed the plates by 40
    /// and 24, which makes the gaps.
    /// </summary>
    public static void Add(MenuScene menu) =>
        menu.AddScreen(
            MenuPage.Achievements,
            ScreenFrame(
                    "Achievements screen",
                    "achievements_title",
                    Grid(
                        2,
                        4,
                        Width + 40,
                        276,
                        Line("first_win", "icon_race", () => Profile.eventProgress.LastPlayedEventID, 1),
                        Line("campaign", "map", () => Profile.eventProgress.LastPlayedEventID, 100),
                        Line("cars", "car", () => Profile.listOfCars.Count, 10),
                        Line("pro", "star", () => Profile.HasProCar() ? 1 : 0, 1),
                        Line("skill", "steering", () => PlayerLevel.Level + 1, 50),
                        Line("rank", "crown", () => Profile.League + 1, 10),
                        Line("crown", "skull", () => HasBeatenMotorheart ? 1 : 0, 1),
                        Line("crates", "gift", () => Profile.ClassicCratesOpened, 10)
                    )
                )
                .OnBackdrop(),
            new AchievementsPanel(),
            new TopBarAdd { returnsToOpener = true }
        );

    static Node Line(string name, string icon, Func<int> reached, int goal)
    {
        var view = new AchievementView(reached, goal);
        // Both medallions have the same size and place, so the amber one covers the muted one when
        // shown.
        var emblem = Group(
            Medallion(Palette.Muted, 200),
            Medallion(Palette.Amber, 200).Into(out view.s_done),
            Icon(icon, 92)
        );
        // The note's 676 and the value's 160 leave 24 of the 860 for the gap between them.
        var text = Column(
                Heading($"achievement_{name}").Aligned(Pivot.Left).Size(TextWidth, 64),
                Row(
                    Note($"achievement_{name}_text").Aligned(Pivot.Left).Size(TextWidth - 184, 50),
                    Value().FontSize(40).Aligned(Pivot.Right).Size(160, 50).Into(out view.l_progress)
                ),
                Bar(Palette.Amber, TextWidth).With(view.pb_progress = new())
            )
            .Gap(8);
        return Plate(Row(emblem, text).Gap(48)).Size(Width, 252).With(view);
    }
}
