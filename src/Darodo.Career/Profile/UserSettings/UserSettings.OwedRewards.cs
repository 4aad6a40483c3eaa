namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>1 after a won duel of the campaign, 2 after one of a revenge; 0 once the chapter's reward is paid.</summary>
    public const string PendingOutroKey = "showSeasonOutro";

    /// <summary>Kept in the profile's file only: the server never sees it.</summary>
    public OwedRewards Owed { get; private set; } = new();

    /// <summary>
    /// What the player has earned or paid for, and no screen has handed over yet. A screen strikes an entry just before it
    /// pays it, so every save holds either the entry or the reward, and the next launch pays whatever is left.
    /// </summary>
    public sealed class OwedRewards
    {
        const string Key = "owed";

        readonly List<(string Source, Item Item)> items = [];

        public int Experience
        {
            get;
            set => field = Marked(value);
        }

        /// <summary>The place in a campaign race that the campaign has yet to take; 0 is a win.</summary>
        public int? CampaignPlace
        {
            get;
            set => field = Marked(value);
        }

        /// <summary>A value of <see cref="PendingOutroKey"/>. The outro pays its own reward.</summary>
        public int ChapterOutro
        {
            get;
            set => field = Marked(value);
        }

        /// <summary>Owed the other way: the free crate that the server has yet to hear of (1 classic, 2 premium, 0 none).</summary>
        public int FreeCrate
        {
            get;
            set => field = Marked(value);
        }

        bool HasRewards => items.Count > 0 || Experience != 0 || CampaignPlace is not null;

        public void Note(string source, params IEnumerable<Item> rewards)
        {
            items.AddRange(rewards.Select(item => (source, item)));
            SaveProfile.Mark();
        }

        public void Strike(string source)
        {
            items.RemoveAll(entry => entry.Source == source);
            SaveProfile.Mark();
        }

        public void Strike(Item item)
        {
            items.RemoveAll(entry => entry.Item == item);
            SaveProfile.Mark();
        }

        /// <summary>Pays what the last run left, whether it was quit or killed.</summary>
        public void PayAll()
        {
            if (ChapterOutro != 0)
                LocalSettings.Set(PendingOutroKey, ChapterOutro);
            if (!HasRewards)
                return;
            TqDebug.Log("Paying the rewards that the last run did not hand over");
            int experience = Experience;
            var place = CampaignPlace;
            Experience = 0;
            CampaignPlace = null;
            if (experience > 0)
                PlayerLevel.GainedExp(experience);
            if (place is not null)
                Instance.UpdateSeasonsProgress(place.Value);
            // Struck first: if one cannot be paid after all, those before it are not paid again by the next launch.
            while (items is [var (source, item), ..])
            {
                items.RemoveAt(0);
                if (item.name == Currencies.Fuel)
                    Fuel2.Refill();
                else
                    Inventory.AddItem(item, source);
            }
            Instance.SaveSettings();
        }

        internal static OwedRewards ReadFrom(Json profile)
        {
            var stored = profile[Key];
            var owed = new OwedRewards();
            if (!stored.IsObject)
                return owed;
            foreach (var entry in stored["items"])
                if (Item.Read(entry["item"]) is var item && CanBePaid(item))
                    owed.items.Add((entry["source"].Text, item));
                else
                    TqDebug.LogWarning($"Passing over an owed reward that cannot be paid: {entry}");
            owed.Experience = Math.Max(stored["exp"].Int, 0);
            owed.ChapterOutro = OneOfTwo(stored["outro"]);
            owed.FreeCrate = OneOfTwo(stored["crate"]);
            owed.CampaignPlace = stored["place"] is { IsWhole: true, Int: >= 0 and var place } ? place : null;
            return owed;

            static int OneOfTwo(Json kind) => kind.Int is 1 or 2 ? kind.Int : 0;
        }

        /// <summary>Leaves the profile as it is when nothing is owed.</summary>
        internal Json AddTo(Json profile)
        {
            if (!HasRewards && ChapterOutro == 0 && FreeCrate == 0)
                return profile;
            var stored = new Json
            {
                ["items"] = Json.Array(
                    items,
                    entry => new Json { ["source"] = entry.Source, ["item"] = entry.Item.ToJSONObject() }
                ),
                ["exp"] = Experience,
                ["outro"] = ChapterOutro,
                ["crate"] = FreeCrate,
            };
            if (CampaignPlace is { } place)
                stored["place"] = place;
            profile[Key] = stored;
            return profile;
        }

        // A piece that the tables no longer hold would count as a complete collection of nothing.
        static bool CanBePaid(Item item) =>
            item is { name: not "", type: not "", amount: >= 0 }
            && (item.type != ItemTypes.Piece || Items.Instance.Find(item.name) is not null);
    }
}
