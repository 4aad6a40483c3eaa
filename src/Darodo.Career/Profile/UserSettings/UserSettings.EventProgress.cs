namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>Where the player stands in the campaign.</summary>
    public sealed class EventProgress
    {
        public const int NoPlace = 6;

        public static event Action? progressChanged;

        /// <summary>Revenge wins against each boss. No profile holds them, so they last until the game or the career ends.</summary>
        public int[] bossRevenges = new int[CarRoster.Bosses.Length];

        /// <summary>The current event has not been lost yet.</summary>
        public bool isNewEvent = true;

        int lastPlayedEventID = -1;

        /// <summary>Despite its name, the event to be raced next.</summary>
        public int LastPlayedEventID
        {
            get => Math.Max(lastPlayedEventID, 0);
            set
            {
                if (lastPlayedEventID != -1 && lastPlayedEventID != value)
                    progressChanged?.Invoke();
                lastPlayedEventID = Marked(value);
            }
        }

        public int Season { get; set; }

        /// <summary>The best finish in the current event, counted from 0.</summary>
        public int BestPlace
        {
            get;
            set => field = Marked(value);
        } = NoPlace;

        /// <summary>1 once the last event has been won.</summary>
        public int CareerFinish
        {
            get;
            set => field = Marked(value);
        }

        /// <summary>
        /// Nothing is left to race, also because the campaign is shorter for now or what is left of it was withdrawn.
        /// </summary>
        public bool IsFinished =>
            CareerFinish == 1
            || SeasonController.Instance.GetNextValidEventId(LastPlayedEventID - 1) < LastPlayedEventID;
    }
}
