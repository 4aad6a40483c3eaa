using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

// The older version's profile cannot be carried over. The player keeps who they are and is paid credits for the rest.
public sealed partial class UserSettings
{
    public int FallbackCurrencyAmount
    {
        get;
        set => field = Marked(value);
    }

    /// <summary>1 once the old profile has been paid for, or when there was none.</summary>
    public int FallbackHandleStatus
    {
        get;
        set => field = Marked(value);
    }

    public bool NeedToHandleProfileFallback() => FallbackHandleStatus == 0;

    public int GetProfileFallbackCompensation() => FallbackCurrencyAmount;

    /// <summary>With an old profile, works out the compensation; without one, closes the matter.</summary>
    public void HandleProfileFallback(Json? oldProfile = null)
    {
        if (oldProfile == null || !oldProfile.Has("playerLevel"))
        {
            FallbackHandleStatus = 1;
            return;
        }
        TakeOverIdentity(oldProfile);
        FallbackCurrencyAmount = CompensationFor(oldProfile);
        TqDebug.Log($"---> Fallback compensation amount is:{FallbackCurrencyAmount}");
    }

    static int CompensationFor(Json old) =>
        _PRODUCTION_PROFILE_FALLBACK_ONE_TIME_CURRENCY_COMPENSATION_AMOUNT
        + _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_LEVEL.Take(old["playerLevel"].Int).Sum()
        + old["cars"]
            .Sum(car =>
                _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_CAR.ElementAtOrDefault(car["carID"].Int)
            )
        + old["weapons"]
            .Sum(weapon =>
                _PRODUCTION_PROFILE_FALLBACK_CURRENCY_COMPENSATION_PER_WEAPON.ElementAtOrDefault(
                    weapon["weaponID"].Int
                )
            );

    void TakeOverIdentity(Json old)
    {
        Fid = old["id"].TextOrNull ?? Fid;
        Rating = old["rating"].IntOr(Rating);
        League = old["league"].IntOr(League);
        Country = old["country"].TextOrNull ?? Country;
        if (old.Has("email"))
            Email = old["email"].Text;
        if (old.Has("avatar"))
            Avatar = old["avatar"].Int;
        if (old.Has("username"))
            Username = Utils.FromBase64(old["username"].Text);
    }
}
