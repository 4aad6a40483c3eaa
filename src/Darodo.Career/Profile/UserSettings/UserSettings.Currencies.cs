namespace Darodo.Career;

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
