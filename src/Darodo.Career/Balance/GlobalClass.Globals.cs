/*
 * Copies a table of numbered rows into typed fields. The value of each GlobalParam member is the
 * index of its row, and Read takes the "value" entry at that index. The initial values of the
 * fields hold until Read runs, which then overwrites the ones that it covers, whether or not their
 * rows exist.
 */
namespace Darodo.Career;

public sealed partial class GlobalClass
{
    /// <summary>The rows of "globals2.json". Those that <see cref="Globals"/> does not read only hold their place.</summary>
    public enum GlobalParam
    {
        /// <summary>
        /// Numbering starts at 0 and follows the order of the list. Inserting, removing or moving a
        /// member shifts every later one to another row, so a new member belongs at the end,
        /// together with a new row in the table.
        /// </summary>
        RespawnTime,
        ShieldRegen,
        TutSoft,
        TutPrem,
        FuelRegenTime,
        FuelRefillCost,
        FuelTankSize,
        NitroSpeedAdd,
        StartWeaponPenality,
        Ad0reward,
        Ad1reward,
        Ad2reward,
        Ad3reward,
        Ad4reward,
        Ad5reward,
        Ad0Interval,
        Ad1Interval,
        Ad2Interval,
        Ad3Interval,
        Ad4Interval,
        Ad5Interval,
        Ad0Max,
        Ad1Max,
        Ad2Max,
        Ad3Max,
        Ad4Max,
        Ad5Max,
        AdsSessionMin,
        AdsSessionMax,
        AdsDaysMin,
        AdsDaysMax,
        LevelsToOfferRefill,
        MinLevelToOfferRewardedAdSoft,
        MinLevelToOfferRewardedAdPrem,
        TicketRegenTime,
        /// <summary>
        /// These five take rows 35 to 39 and must stay together in this order, since Read reaches
        /// them by adding an index to the first.
        /// </summary>
        TicketRefillCost0,
        TicketRefillCost1,
        TicketRefillCost2,
        TicketRefillCost3,
        TicketRefillCost4,
    }

    /// <summary>The values of the globals table. Times are in seconds, costs in credits.</summary>
    public sealed class Globals
    {
        public float respawnTime = 1;
        public float shieldRegen = 5; // percent
        public int tutSoft = 2000;
        /// <summary>
        /// Not set by Read, so loading the table leaves it unchanged.
        /// </summary>
        public int tutSoft_forCrates;
        public int tutPrem = 2;
        /// <summary>
        /// Three minutes; the ticket time below is four hours.
        /// </summary>
        public float fuelRegenTime = 180;
        public float fuelRefillCost = 1;
        public float ticketRegenTime = 14400;
        /// <summary>
        /// The length decides how many rows Read takes. A sixth entry would read row 40, past the
        /// last member of GlobalParam.
        /// </summary>
        public int[] ticketRefillCost = [25, 25, 25, 25, 25];
        public int fuelTankSize = 5;
        public float nitroSpeedAdd = 6;
        public float startWeaponTimeDisabled = 10;
        public int ad5reward = 1;
        public int ad4reward = 1;
        public int levelsToOfferRefill = 2;
        public int ad0reward = 1;
        public int ad1reward = 1;
        public int ad2reward = 1;
        public int minLevelToOfferRewardedAdSoft;
        public int minLevelToOfferRewardedAdPrem;

        /// <summary>A missing row reads as 0, not as the default.</summary>
        internal void Read(Json rows)
        {
            // The only place where a member is turned into a row index.
            Json Row(GlobalParam row) => rows[(int)row]["value"];
            respawnTime = Row(GlobalParam.RespawnTime).Float;
            shieldRegen = Row(GlobalParam.ShieldRegen).Float;
            tutSoft = Row(GlobalParam.TutSoft).Int;
            tutPrem = Row(GlobalParam.TutPrem).Int;
            fuelRegenTime = Row(GlobalParam.FuelRegenTime).Float;
            fuelRefillCost = Row(GlobalParam.FuelRefillCost).Float;
            fuelTankSize = Row(GlobalParam.FuelTankSize).Int;
            nitroSpeedAdd = Row(GlobalParam.NitroSpeedAdd).Int;
            // The field and its row have different names: the penalty in the table is the time for
            // which the starting weapon is disabled.
            startWeaponTimeDisabled = Row(GlobalParam.StartWeaponPenality).Int;
            ad0reward = Row(GlobalParam.Ad0reward).Int;
            ad1reward = Row(GlobalParam.Ad1reward).Int;
            ad2reward = Row(GlobalParam.Ad2reward).Int;
            ad4reward = Row(GlobalParam.Ad4reward).Int;
            levelsToOfferRefill = Row(GlobalParam.LevelsToOfferRefill).Int;
            minLevelToOfferRewardedAdSoft = Row(GlobalParam.MinLevelToOfferRewardedAdSoft).Int;
            minLevelToOfferRewardedAdPrem = Row(GlobalParam.MinLevelToOfferRewardedAdPrem).Int;
            ticketRegenTime = Row(GlobalParam.TicketRegenTime).Float;
            // The enum value plus i gives the row: i = 4 reads row 39, TicketRefillCost4.
            for (int i = 0; i < ticketRefillCost.Length; i++)
                ticketRefillCost[i] = Row(GlobalParam.TicketRefillCost0 + i).Int;
        }
    }
}
