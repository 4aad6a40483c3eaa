/*
 * Takes a shop's deal from its price to its completion. Subclasses call Price and then Offer,
 * which asks through Confirmation or goes straight to SurePressed. SurePressed checks the cash
 * again and completes the deal locally, or first registers the player if needed and sends a
 * purchase request, whose answer arrives through static events of CloudCustomRequests. The fields
 * curType and serverNeeded carry the deal between these steps, so they must be set before
 * SurePressed runs.
 */
namespace Darodo.Menus;

/// <summary>What the buy buttons of the menu and of the race share: from the prices to the server's answer.</summary>
public abstract class BuyButton : Component
{
    public AShop activeScreen = null!;
    public Node? showWindow;

    /// <summary>What is reported missing when the server refuses the deal for lack of funds.</summary>
    public Currency curType;
    public int dollarsAmount;
    public int creditAmount;
    public int xpAmount;
    public int medalsAmount;
    public bool serverNeeded;

    /// <summary>The player or the server has yet to answer about a deal.</summary>
    public bool IsDealing => Confirmation.Node.Active || Connecting.Node.Active;

    protected abstract AreYouSure Confirmation { get; }
    protected abstract MoneyOfferWindow Shortage { get; }
    protected abstract PopupConnecting Connecting { get; }
    protected abstract PopupConnectionProblem ConnectionProblem { get; }

    public void SurePressed()
    {
        // A server's answer can have lowered the balance while the player was thinking.
        if (RefusesForCash())
            return;
        if (!serverNeeded)
            Complete();
        else if (!UserSettings.Instance.IsRegistered)
            Register();
        else
            ContactServerForPremiumPurchase();
    }

    protected void Price()
    {
        dollarsAmount = activeScreen.GetDollarPrice();
        creditAmount = activeScreen.GetCreditPrice();
        xpAmount = activeScreen.GetXPPrice();
        medalsAmount = activeScreen.GetMedalPrice();
        // The first positive price in this order names the currency, so 300 dollars with 5 credits
        // gives Credits, and serverNeeded is then true.
        curType =
            medalsAmount > 0 ? Currency.Medals
            : xpAmount > 0 ? Currency.Xp
            : creditAmount > 0 ? Currency.Credits
            : Currency.Dollars;
        serverNeeded = curType != Currency.Dollars || activeScreen.AlwaysNeedsServer;
    }

    /// <summary>Refuses the priced deal for lack of cash, asks about it, or completes it.</summary>
    protected void Offer(bool ask)
    {
        // SurePressed does its own cash check, so only the asking path checks here, before the
        // popup opens.
        if (!ask)
            SurePressed();
        else if (!RefusesForCash())
        {
            showWindow = Confirmation.Node;
            Confirmation.Ask(this);
        }
    }

    protected virtual IReadOnlyList<PurchaseEntry> GetPurchaseRequest() => activeScreen.GetPurchaseRequest();

    protected virtual void TakeWearout(int current, int upgrade) { }

    /// <summary>
    /// The events are static and would otherwise keep calling a destroyed button.
    /// </summary>
    protected override void OnDestroyed() => StopListening();

    bool RefusesForCash()
    {
        // Only dollars are checked locally: a price of 500 with 350 in cash refuses for 150. A
        // lack of another currency is learned from the server's answer.
        long missing = activeScreen.GetDollarPrice() - UserSettings.Instance.Cash;
        if (missing > 0)
            Refuse(Currency.Dollars, (int)missing);
        return missing > 0;
    }

    void Complete()
    {
        // Tells ConfirmTransaction how the deal was paid, and is reset right after it so that the
        // shop's next deal doesn't inherit it.
        activeScreen.PaidOnServer = serverNeeded;
        activeScreen.ConfirmTransaction();
        activeScreen.PaidOnServer = false;
    }

    void Refuse(Currency currency, int missing)
    {
        StopListening();
        Connecting.Close();
        showWindow = Shortage.Node;
        Shortage.SetNeededCurrency(currency, missing);
        showWindow.Active = true;
        activeScreen.DealDropped();
    }

    void Register()
    {
        StopListening();
        CloudCustomRequests.playerRegisterSuccess += PlayerRegisterSuccess;
        CloudCustomRequests.playerRegisterException += PlayerRegisterException;
        Connecting.Show(Strings.Instance.get_o("_registering_player"), true);
        CloudCustomRequests.InTurn(CloudCustomRequests.RegisterOnce);
    }

    void ContactServerForPremiumPurchase()
    {
        // Read once, so that the popup's text and the request sent later describe the same
        // entries.
        var entries = GetPurchaseRequest();
        StopListening();
        CloudCustomRequests.premiumPurchaseSuccess += PremiumPurchaseSuccess;
        CloudCustomRequests.premiumPurchaseException += PremiumPurchaseException;
        Connecting.Show(
            Strings.Instance.get_o(entries.Count > 0 ? entries[^1].TextKey : "_delivering_goods"),
            true
        );
        CloudCustomRequests.InTurn(() =>
        {
            // The cash is checked again when the request's turn comes, as it may have been spent
            // by then. A refusal also closes the connecting popup.
            if (!RefusesForCash())
                CloudCustomRequests.CloudRequestPremiumPurchase(PurchaseEntry.Body(entries));
        });
    }

    void PremiumPurchaseSuccess(int result, int extra0, int extra1)
    {
        StopListening();
        TqDebug.Log($"Premium Purchase Success: {result}");
        Connecting.Close();
        // Negative results have two meanings. With both extras below zero, -40 means that 40 of
        // curType are missing; otherwise the extras are wear figures, which go to TakeWearout.
        if (result == CloudCustomRequests.PurchaseDone)
            Complete();
        else if (result >= 0)
            activeScreen.DealDropped();
        else if (extra0 < 0 && extra1 < 0)
            Refuse(curType, -result);
        else
        {
            Fail("Cloud/Server out of sync in terms of wearout data");
            TakeWearout(extra0, extra1);
            UserSettings.Instance.SaveSettings();
        }
    }

    void PremiumPurchaseException(Exception error) => Fail("Purchase Exception");

    void PlayerRegisterSuccess() => ContactServerForPremiumPurchase();

    void PlayerRegisterException(Exception error) => Fail("Register Exception");

    void Fail(string reason)
    {
        StopListening();
        TqDebug.Log(reason);
        Connecting.Close();
        ConnectionProblem.Show("", true);
        activeScreen.DealDropped();
    }

    void StopListening()
    {
        // Removing a handler that isn't attached does nothing, so this can run before a request as
        // well as after an answer.
        CloudCustomRequests.premiumPurchaseSuccess -= PremiumPurchaseSuccess;
        CloudCustomRequests.premiumPurchaseException -= PremiumPurchaseException;
        CloudCustomRequests.playerRegisterSuccess -= PlayerRegisterSuccess;
        CloudCustomRequests.playerRegisterException -= PlayerRegisterException;
    }
}
