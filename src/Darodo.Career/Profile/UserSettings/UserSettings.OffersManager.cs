/*
 * Keeps the special offers of the server's last answer. Read replaces the whole list, stamps
 * lastServerUpdate, drops offers for owned cars, then works out the car power of the in-app
 * purchase offers. The end of an offer is not stored: EndTicks adds its remaining seconds to the
 * shared stamp. GetIapOfferCarPower works the power out again before answering, so it follows the
 * current stock power.
 */
namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>The special offers of the server's last answer.</summary>
    public sealed class OffersManager
    {
        /// <summary>
        /// Shared by all offers, so moving it moves the end of every GenericOffer, even one kept
        /// from an earlier answer. An offer with a remainingTime of 3600 ends one hour after this
        /// instant.
        /// </summary>
        public static DateTime lastServerUpdate;

        public readonly List<GenericOffer> offers = [];

        public static OffersManager Instance => field ??= new();

        /// <summary>Replaces the offers, leaving out those of a car that the player owns.</summary>
        public void Read(Json? array)
        {
            offers.Clear();
            lastServerUpdate = TickClock.UtcNow;
            // An offer without a car has CarIDs.None, which the ownership filter is not meant to
            // catch, so offers of currency alone stay in.
            offers.AddRange(
                (array ?? Json.Absent)
                    .Select(ReadOffer)
                    .Where(offer => !UserSettings.Instance.CarOwned(offer.rewardCar))
            );
            CalcOffersCarPower();
        }

        public void CalcOffersCarPower()
        {
            // Only in-app purchase offers get a power; the others keep 0. The cast drops the
            // fraction.
            foreach (var offer in offers.Where(offer => offer.type == OfferType.Iap))
                offer.newCarPower = (int)UserSettings.Instance.StockPowerOf(offer.rewardCar);
        }

        public GenericOffer? GetIapOffer() => offers.Find(offer => offer.type == OfferType.Iap);

        /// <summary>
        /// Gives 0 when there is no in-app purchase offer; with several, the first in the server's
        /// order counts.
        /// </summary>
        public int GetIapOfferCarPower()
        {
            CalcOffersCarPower();
            return GetIapOffer()?.newCarPower ?? 0;
        }

        /// <summary>
        /// A missing car id becomes None and not id 0. The power is left at 0 here, because Read
        /// fills it in once the list is complete.
        /// </summary>
        static GenericOffer ReadOffer(Json element) =>
            new()
            {
                type = EnumHandler.Get_OfferType_ByNamePart(element["t"].Text),
                priority = element["p"].Int,
                discount = element["d"].Int,
                oneTimeOffer = element["otf"].IsOne,
                forceShow = element["fs"].IsOne,
                remainingTime = element["rt"].Int,
                rewardCar = (CarIDs)element["rc"].IntOr((int)CarIDs.None),
                rewardPrem = element["rp"].Int,
                rewardSoft = element["rs"].Int,
                offerName = element["on"].TextOrNull ?? GenericOffer.NoName,
                defaultPriceUsd = element["dpu"].Int,
                discountPriceUsd = element["dipu"].Int,
            };

        /// <summary>One special offer.</summary>
        public sealed class GenericOffer
        {
            public const string NoName = "noname";

            public bool isAvailable = true;
            public int newCarPower;
            public OfferType type = OfferType.None;
            public int priority;
            public int discount; // percent
            public int remainingTime; // seconds, counted from lastServerUpdate
            public bool oneTimeOffer;
            public bool forceShow;
            public CarIDs rewardCar = CarIDs.None;
            public int rewardPrem;
            public int rewardSoft;
            public string offerName = NoName;
            public int defaultPriceUsd;
            public int discountPriceUsd;

            /// <summary>When the offer ends, on the <see cref="TickClock"/>.</summary>
            public long EndTicks => lastServerUpdate.Ticks + remainingTime * TimeSpan.TicksPerSecond;
        }
    }
}
