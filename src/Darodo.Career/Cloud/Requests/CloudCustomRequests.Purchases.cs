/*
 * Sends purchases and fetches the store's catalogue. A purchase clears the received items when its
 * body is built, fills them from the answer, tells the listeners and then sets the balances. The
 * catalogue goes to StoreInfo before its success event is raised.
 */
namespace Darodo.Career;

// Purchases in credits, experience or medals, and the currency store's catalogue.
public sealed partial class CloudCustomRequests
{
    /// <summary>The response code of a purchase that was carried out.</summary>
    public const int PurchaseDone = 1;

    /// <summary>Gives the response code, "extra0" and "extra1". The received items are in the profile; the new balances are not yet.</summary>
    public static event CloudDelegateWithIII? premiumPurchaseSuccess;
    /// <summary>
    /// Not raised for a purchase that the server declines: a response code other than 1 arrives
    /// through premiumPurchaseSuccess, so listeners there have to check it.
    /// </summary>
    public static event CloudDelegateWithE? premiumPurchaseException;
    public static event CloudDelegate? getIapInfoSuccess;
    public static event CloudDelegateWithE? getIapInfoException;

    public static void CloudRequestPremiumPurchase(Json jsonBody) =>
        new CallBackPremiumPurchase(jsonBody["category"].Text, jsonBody["name"].Text).Send(() =>
        {
            // Cleared here because the body is built only for a request that goes out.
            Profile.ResetReceivedItemsList();
            Profile.ResetReceivedItem();
            return Stamped(jsonBody);
        });

    public static void CloudRequestGetIapInfo() => new CallBackGetIapInfo().Send(() => PlayerBody());

    public sealed class CallBackPremiumPurchase(string category, string name)
        : CallBack(nameof(CloudRequestPremiumPurchase), "3")
    {
        public override void OnExceptionToDo(Exception e)
        {
            Profile.ResetReceivedItemsList();
            premiumPurchaseException?.Invoke(e);
        }

        /// <summary>
        /// The single item is the first of the transaction whose "i" is 0, while the list joins the
        /// items of all. Transactions 0 with A and B, and 1 with C, give the item A and the list A,
        /// B, C.
        /// </summary>
        protected override void Apply(Json answer)
        {
            if (answer["response_code"].Int != PurchaseDone)
                return;
            var transactions = answer["transactions"];
            foreach (var transaction in transactions)
                if (transaction["i"].Int == 0 && transaction["items"].Count > 0)
                    Profile.SetReceivedItem(transaction["items"][0]);
            Profile.SetReceivedItemsList(
                Json.Array(transactions.SelectMany(transaction => transaction["items"]))
            );
        }

        protected override void Announce(Json answer)
        {
            int code = answer["response_code"].Int;
            if (premiumPurchaseSuccess is { } listeners)
            {
                // Shielded on its own, so a listener that throws cannot keep the list from being
                // cleared or the balances from being set.
                Shielded(() => listeners(code, answer["extra0"].IntOr(-1), answer["extra1"].IntOr(-1)));
                Profile.ResetReceivedItemsList();
            }
            // Last, so that listeners can still compare with the old balances.
            if (code == PurchaseDone)
                SetBalances(answer, name, category);
        }
    }

    public sealed class CallBackGetIapInfo() : CallBack(nameof(CloudRequestGetIapInfo))
    {
        /// <summary>
        /// Leaves out the check for a verified connection, so the catalogue can be asked for before
        /// the server has answered a probe.
        /// </summary>
        protected override bool MayGo => !writeRequestSemaphore;

        public override void OnExceptionToDo(Exception e) => getIapInfoException?.Invoke(e);

        protected override void Apply(Json answer) => StoreInfo.instance.LoadItems(answer);

        protected override void Announce(Json answer) => getIapInfoSuccess?.Invoke();
    }
}
