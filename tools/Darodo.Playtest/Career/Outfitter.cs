/*
 * Decides from the profile's cash, credits, materials and car power what to buy, and carries it
 * out by clicks in the real menu. A caller uses Maintain for routine spending and CatchUp when the
 * car needs a given power. Both fit parts through FitWhatIsHeld, which stages up whatever CanFit
 * allows. The static helpers judge what is affordable or wanted, while the instance methods walk
 * the menu and wait for the profile to change. Success is measured by Power, read afresh from the
 * current car, so a step must have taken effect before the next one is judged.
 */
namespace Darodo.Playtest;

/// <summary>Spends the winnings as a sensible player would: saves for the next car, and buys parts when rivals pull ahead.</summary>
public sealed class Outfitter(Playtester game, MenuWalker menu)
{
    /// <summary>How much more power makes a new car worth its price, as long as the old one can still get faster.</summary>
    const int WorthwhileGain = 15;

    /// <summary>Most useful first. None is the weapon.</summary>
    static readonly CarParts[] Parts =
    [
        CarParts.Speed,
        CarParts.None,
        CarParts.Health,
        CarParts.Shield,
        CarParts.Nitro,
        CarParts.Ram,
    ];

    static UserSettings Profile => UserSettings.Instance;

    public static int Power => PowerOf(Profile.CarID);

    public int CarsBought { get; private set; }
    public int StagesBought { get; private set; }

    /// <summary>What costs little or was saved for: a better car, and the stages for which the materials are held.</summary>
    public void Maintain()
    {
        // The car comes first because stages are judged and fitted for the current car; the other
        // way round, materials could go into a car about to be replaced.
        ChangeCar();
        FitWhatIsHeld();
    }

    /// <summary>Looks for materials, from the cheapest source on, until the car has this much power.</summary>
    /// <param name="isStuck">Whether to dip into the savings too, for as long as that helps.</param>
    public void CatchUp(int power, bool isStuck)
    {
        Action[] sources = [OpenFreeCrates, SearchJunkyard, ImportSpeed, BuyCrates];
        // TakeWhile is lazy, so Power is compared again before each source, and the dearer ones
        // stay untouched once the target is met.
        foreach (var source in sources.TakeWhile(_ => Power < power))
        {
            source();
            FitWhatIsHeld();
        }

        // At most about a quarter of the cash goes here: from 40,000 the loop starts no round at
        // 30,000 or less, though the last round may overshoot that.
        long kept = Profile.Cash * 3 / 4;
        for (int blanks = 0; isStuck && !IsOutgrown && blanks < 2 && Power < power && Profile.Cash > kept; )
        {
            int before = Power;
            BuyCrates();
            FitWhatIsHeld();
            // Two rounds in a row without more power end the loop. This also stops it when
            // BuyCrates can do nothing, for want of cash or level.
            blanks = Power > before ? 0 : blanks + 1;
        }
    }

    /// <summary>
    /// The cast cuts fractions off, so 215.9 counts as 215 and powers compare in whole points.
    /// </summary>
    static int PowerOf(CarIDs car) => (int)Profile.PowerOf(car);

    /// <summary>Nothing that is fitted now makes up for a faster car.</summary>
    static bool IsOutgrown => Stages.IsMaxed(CarParts.Speed);

    static StageData NextStage(CarParts part) =>
        part == CarParts.None ? Stages.DataOf(WeaponType.RocketLauncher) : Stages.DataOf(part);

    /// <summary>
    /// Both currencies must suffice; a price of 500 soft and 0 prem passes with 500 cash and no
    /// credits.
    /// </summary>
    static bool CanPay<T>(Economy.ItemPrice<T> price) =>
        price.soft <= Profile.Cash && price.prem <= Profile.Credits;

    /// <summary>
    /// A collectable car needs at least one piece in hand, and then money for the rest; with none
    /// held it is out of reach, however rich the player.
    /// </summary>
    static bool CanHave(CarIDs car) =>
        Profile.CarOwned(car)
        || (
            Items.Instance.GetCarIsCollectable(car)
                ? Inventory.HasACollectablePartForCar(car) && CanPay(PriceOfMissingPieces(car))
                : CanPay(Economy.Instance.GetCarPrice(car))
        );

    static Economy.ItemPrice<int> PriceOfMissingPieces(CarIDs car)
    {
        var (held, needed) = CarsPanel.BlueprintsOf(car);
        return Economy.Instance.GetUnlockCost(needed - held);
    }

    /// <summary>Whether credits are being saved for the rest of a better car's blueprints.</summary>
    static bool IsCollecting() =>
        CarRoster.Sold.Any(car =>
            !Profile.CarOwned(car)
            && Inventory.HasACollectablePartForCar(car)
            && PowerOf(car) > Power + WorthwhileGain
        );

    static bool CanFit(CarParts part) =>
        CarUpgradePanel.CheckIfCanUprade(part)
        && CanPay(
            Economy.Instance.GetStageUpCost(
                NextStage(part),
                part == CarParts.None ? Stages.Of(WeaponType.RocketLauncher) : Stages.Of(part)
            )
        );

    /// <summary>
    /// Counts a material only while some next stage still lacks it, so the answer can change after
    /// each purchase. The weapon is let through without the IsMaxed test.
    /// </summary>
    static bool IsWanted(string material) =>
        Parts
            .Where(part => part == CarParts.None || !Stages.IsMaxed(part))
            .SelectMany(part => NextStage(part).UsedSlots)
            .Any(slot => slot.materialId == material && Stages.Shortfall(slot) > 0);

    void ChangeCar()
    {
        var best = CarRoster.Sold.Where(CanHave).MaxBy(PowerOf);
        bool owned = Profile.CarOwned(best);
        // At power 200, a car still to be bought needs 216, as 215 is not above 200 + 15. An owned
        // car, or any car once speed is maxed, needs just 201. The current car itself never
        // passes.
        if (PowerOf(best) <= Power + (owned || IsOutgrown ? 0 : WorthwhileGain))
            return;
        menu.GoTo("garage_cars");
        game.ChooseInCarShop(best);
        menu.Buy(owned ? "cars_select" : "Buy car");
        game.Until(() => Profile.CarID == best, $"{best} to become the current car");
        CarsBought += owned ? 0 : 1;
    }

    void FitWhatIsHeld()
    {
        foreach (var part in Parts)
            while (CanFit(part))
            {
                int before = Power;
                Select(part);
                menu.Buy("Stage up");
                // Without this wait, CanFit could judge the same stage again before the game has
                // booked it.
                game.Until(() => Power > before, $"a stage of {part} to raise the power from {before}");
                StagesBought++;
            }
    }

    void Select(CarParts part)
    {
        // The walk through the garage is skipped when the panel is already there, as between two
        // stages in a row.
        if (Find.First<CarUpgradePanel>() is null)
            menu.GoTo("garage_upgrades");
        menu.Until(() => CarUpgradePanel.instance!.selectedPart == part, $"{part}", $"Part {part}");
    }

    void ImportSpeed()
    {
        // Credits saved for blueprints are left alone. IsMaxed is tested before NextStage, so no
        // stage beyond the last is asked for; an empty first slot also ends the attempt.
        if (
            IsCollecting()
            || Stages.IsMaxed(CarParts.Speed)
            || NextStage(CarParts.Speed).slots[0] is not { } slot
        )
            return;
        int missing = Stages.Shortfall(slot);
        if (missing <= 0 || Economy.Instance.GetImportCost(slot.materialId, missing).prem > Profile.Credits)
            return;
        Select(CarParts.Speed);
        menu.Buy("Stage up");
    }

    void SearchJunkyard()
    {
        menu.GoTo("garage_junkyard");
        menu.Until(() => Find.First<JunkyardPanel>() is not null, "the junkyard");
        foreach (var card in Find.First<JunkyardPanel>()!.items.Cast<JunkyardCard>())
        {
            game.Wait(0.5f);
            bool affordable = card.price <= (card.IsSoldForSoft ? Profile.Cash : Profile.Credits);
            // Asked card by card, after earlier purchases, so a material whose shortfall was just
            // filled is passed over.
            if (!affordable || !IsWanted(card.sourceItemData.name))
                continue;
            if (WidgetProbe.ClickPoint(card.b_exchange_button) is not { } button)
                continue;
            game.Click(button);
            menu.Agree();
            new Shopper(game).TurnCards();
        }
    }

    void OpenFreeCrates()
    {
        if (!GoToCrates())
            return;
        OpenIfFree();
        // The ordinary crate is tried first, then the premium one, each with its own look for a
        // free opening.
        menu.Click("_lott_premium_crate");
        OpenIfFree();

        void OpenIfFree()
        {
            game.Wait(1);
            if (game.CanClick("shop_open_free"))
                Open("shop_open_free");
        }
    }

    void BuyCrates()
    {
        // The price is checked before the walk, so a player who can't afford five crates doesn't
        // leave the current screen.
        if (Economy.Instance.GetLotteryCost(5, isPremium: false) <= Profile.Cash && GoToCrates())
            Open("openx5");
    }

    bool GoToCrates()
    {
        // False tells the callers to leave crates alone; the menu has not been touched by then.
        if (PlayerLevel.Level < Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.Crates))
            return false;
        menu.GoTo("garage_crates");
        menu.Until(() => game.CanClick("_lott_premium_crate"), "the crates");
        return true;
    }

    void Open(string button)
    {
        menu.Buy(button);
        game.Click("open");
        new Shopper(game).TurnCards();
    }
}
