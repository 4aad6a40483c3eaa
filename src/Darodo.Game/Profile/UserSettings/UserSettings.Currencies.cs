namespace Darodo.Game;

public sealed partial class UserSettings
{
    // The profile's currency codes. The shop's Currency enumeration numbers them differently.
    public const int CashCode = 0;
    public const int CreditsCode = 1;
    public const int XpCode = 2;
    public const int MedalsCode = 3;

    public delegate void CurrencyAmountDelegate(int delta, int currencyCode);
    public delegate void CurrencyDelegate(
        int amount,
        int currencyCode,
        string whereFromName,
        string whereFromCategory
    );

    /// <summary>Raised after a balance was set, even to the value that it had.</summary>
    public static event CurrencyAmountDelegate? currencyAmountChanged;

    /// <summary>Raised before a balance grows.</summary>
    public static event CurrencyDelegate? currencyGiven;

    /// <summary>Raised before a balance shrinks, with a negative amount.</summary>
    public static event CurrencyDelegate? currencyTaken;

    /// <param name="Balances">By currency code.</param>
    /// <param name="Items">How many there are of each, by name.</param>
    internal readonly record struct Holdings(long[] Balances, IReadOnlyDictionary<string, long> Items);

    readonly long[] balances = new long[4];

    public long Cash
    {
        get => balances[CashCode];
        set => SetBalance(CashCode, value);
    }
    public long Credits
    {
        get => balances[CreditsCode];
        set => SetBalance(CreditsCode, value);
    }
    public long Xp
    {
        get => balances[XpCode];
        set => SetBalance(XpCode, value);
    }
    public long Medals
    {
        get => balances[MedalsCode];
        set => SetBalance(MedalsCode, value);
    }

    internal Holdings Held => new([.. balances], Inventory.Amounts);

    public int PendingPremCurrency
    {
        get;
        set => field = Marked(value);
    }

    public long GetCurrency(int currencyCode) => IsCurrencyCode(currencyCode) ? balances[currencyCode] : 0;

    /// <summary>Grants an amount, or charges a negative one, and returns the total. A charge above the balance does nothing.</summary>
    public long GiveCurrency(int amount, int currencyCode, string whereFromName, string whereFromCategory = "")
    {
        bool known = IsCurrencyCode(currencyCode);
        if (known && balances[currencyCode] + amount < 0)
            return balances[currencyCode];
        AnnounceTransfer(amount, currencyCode, whereFromName, whereFromCategory);
        if (known)
            SetBalance(currencyCode, balances[currencyCode] + amount);
        return GetCurrency(currencyCode);
    }

    /// <summary>Takes over a balance that the server keeps, and returns the total. A negative amount does nothing.</summary>
    public long SetCurrency(long amount, int currencyCode, string whereFromName, string whereFromCategory = "")
    {
        if (IsCurrencyCode(currencyCode) && amount >= 0)
        {
            AnnounceTransfer(
                int.CreateSaturating(amount - balances[currencyCode]),
                currencyCode,
                whereFromName,
                whereFromCategory
            );
            SetBalance(currencyCode, amount);
        }
        return GetCurrency(currencyCode);
    }

    /// <summary>
    /// Takes over balances, or a whole profile, that the server worked out from earlier ones. What was earned or spent
    /// since then is not in them, and is added, and so are the items won.
    /// </summary>
    internal void KeepingChangesSince(Holdings earlier, Action takeOver)
    {
        long[] changes = [.. balances.Zip(earlier.Balances, (now, then) => now - then)];
        var items = Inventory.nonUpgradeItems;
        var won = Inventory.WonSince(earlier.Items);
        AddToBalances(changes, sign: -1);
        try
        {
            takeOver();
            if (Inventory.nonUpgradeItems != items)
                won.ForEach(item => Inventory.AddItem(item, ""));
        }
        finally
        {
            AddToBalances(changes, sign: 1);
        }
    }

    void AddToBalances(long[] changes, int sign)
    {
        foreach (var (code, change) in changes.Index())
            if (change != 0)
                SetBalance(code, Math.Max(0, balances[code] + sign * change));
    }

    static bool IsCurrencyCode(int code) => code is >= CashCode and <= MedalsCode;

    static void AnnounceTransfer(int amount, int currencyCode, string name, string category)
    {
        if (amount != 0)
            (amount > 0 ? currencyGiven : currencyTaken)?.Invoke(amount, currencyCode, name, category);
    }

    void SetBalance(int currencyCode, long value)
    {
        SaveProfile.Mark();
        if (value < 0)
            return;
        long old = balances[currencyCode];
        balances[currencyCode] = currencyCode == CashCode ? Math.Min(value, int.MaxValue) : value;
        currencyAmountChanged?.Invoke(int.CreateSaturating(balances[currencyCode] - old), currencyCode);
    }
}
