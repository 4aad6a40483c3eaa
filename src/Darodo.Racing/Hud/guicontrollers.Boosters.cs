/*
 * Shows one booster card and, with fading on, cycles it through the activated boosters.
 * ShowBooster creates the card on first use and keeps it for later calls. ShowBooster(true) also
 * starts a cover fading over it, and BoosterFadeCallBack swaps the booster while it is covered.
 * HideBoosters clears the display; StartTime does so too, sets the clock running again and has the
 * boosters applied to the player.
 */
namespace Darodo.Racing;

// The booster card, shown before the countdown while time stands still.
public sealed partial class @guicontrollers
{
    const string TipKey = "ShowBoosterTip";

    public Node boosterParent = null!;
    public Node startRace = null!;
    public Template cardPrefab = null!;
    public Node boostersFooter = null!;
    public Label l_footer = null!;

    /// <summary>Covers the card while it changes from one activated booster to the next.</summary>
    public AlphaTween boostrTwAlpha = null!;
    public Node blackWall = null!;
    public ICurator hologramPanel = null!;

    CardInfo? boostCard;
    int boostToShow;
    /// <summary>
    /// True while the cover is closing over the card, false while it opens; BoosterFadeCallBack
    /// flips it.
    /// </summary>
    bool switchBooster = true;

    static List<BoosterType> Activated => BoosterController.Instance.installedBoosters;

    public void ShowBooster()
    {
        bool isNew = boostCard is null;
        boostCard ??= cardPrefab.Instantiate(boosterParent).Require<CardInfo>();
        // A new card starts with the recommendation even if boosters are activated already.
        if (isNew || Activated.Count == 0)
            ShowOnCard(SeasonController.RaceAdvisor.Instance.GetRecommendedBooster(), "RECOMMENDED");
        else
            ChangeBooster(Activated[0]);
        if (isNew)
            OfferFirstBooster();
        boosterParent.Active = startRace.Active = boostersFooter.Active = blackWall.Active = true;
        l_footer.Text = Strings.Instance.get_o("_footer_boosters");
    }

    public void ShowBooster(bool withFadeOver)
    {
        ShowBooster();
        boostrTwAlpha.Node.Active = withFadeOver;
        if (!withFadeOver)
            return;
        boostToShow = 0;
        switchBooster = true;
        StartFadeInBooster();
    }

    public void HideBoosters(bool enteringPanel)
    {
        boostrTwAlpha.Node.Active = boosterParent.Active = startRace.Active = false;
        // On entering a panel, the footer and the dark wall stay up.
        if (!enteringPanel)
            boostersFooter.Active = blackWall.Active = false;
    }

    public void ChangeBooster(BoosterType bType) => ShowOnCard(bType, "ACTIVATED");

    public void StartFadeInBooster() => boostrTwAlpha.Restart();

    public void StartFadeOutBooster() => boostrTwAlpha.PlayBack();

    public void BoosterFadeCallBack()
    {
        switchBooster = !switchBooster;
        if (switchBooster)
        {
            StartFadeInBooster();
            return;
        }
        // Wraps round: with three boosters the index runs 0, 1, 2, 0. At least one must be
        // activated, as the count is the divisor.
        boostToShow = (boostToShow + 1) % Activated.Count;
        ChangeBooster(Activated[boostToShow]);
        StartFadeOutBooster();
    }

    public void StartTime()
    {
        Clock.Scale = timeScale;
        HideBoosters(false);
        SceneManager.Instance!.ApplyBoosterToPlayer();
    }

    void ShowOnCard(BoosterType kind, string headerKey)
    {
        // ChangeBooster is public and may come before ShowBooster has made the card.
        if (boostCard is null)
            return;
        boostCard.ShowBooster(kind);
        boostCard.Deactivate();
        boostCard.ShowOrangeHeader(Strings.Instance.get_u(headerKey));
    }

    void OfferFirstBooster()
    {
        // Kept in the settings, so the offer is not made again once it has been shown.
        if (LocalSettings.Int(TipKey) != 0)
            return;
        LocalSettings.Set(TipKey, 1);
        hologramPanel.Say(Strings.Instance.get_o("_info_boosters_available"), delay: 1);
        BoosterController.fromTheHouse = true;
    }
}
