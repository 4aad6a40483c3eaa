/*
 * Shows a city's picture behind the map pages and changes it by a slide, a fade or at once.
 * ChangeCity starts a change through Begin or, while one is running, overwrites the single queued
 * request. The ends of the tweens call TweenEnded, which completes a slide, or swaps the picture
 * halfway through a fade and lets the wall open again. When the whole change is over it clears
 * isAnimating and starts the queued request. During a slide or fade currentCity already names the
 * new city, while s_city still shows the old one until the swap.
 */
namespace Darodo.Menus;

/// <summary>The picture behind the pages of the races map. Of the changes asked for during another, the last is kept.</summary>
public sealed class CityManager : Component
{
    public enum TransitionType
    {
        TranslateLeft,
        TranslateRight,
        Fade,
        Instant,
    }

    sealed record QueuedCity(City city, TransitionType transitionType, bool mustShowFist);

    /// <summary>
    /// Runs parallel to fists, so the order matters: City.NorthSteel at index 1 lights fists[1].
    /// </summary>
    static readonly City[] FistCities =
    [
        City.LastEscort,
        City.NorthSteel,
        City.DowntownSlums,
        City.FarawaySands,
        City.R1,
        City.SleepingBeauty,
    ];

    public Label l_name = null!;
    public Sprite s_city = null!;

    /// <summary>The picture that comes in during a slide or a swipe.</summary>
    public Sprite s_city2 = null!;

    /// <summary>The ends of this one and of the wall's call <see cref="TweenEnded"/>.</summary>
    public PositionTween tp_city_1 = null!;
    public PositionTween tp_city_2 = null!;
    public AlphaTween ta_blackwall = null!;
    public AlphaTween ta_cityName = null!;
    public Node[] fists = [];
    public City currentCity;
    public float maxAnimationDuration = 1.4f; // seconds

    TransitionType transitionType = TransitionType.Fade;
    bool mustShowFist;
    QueuedCity? queuedCity;
    long timeStarterAnimation;
    bool isFading;
    bool isAnimating;

    public static City TrackIDToCity(int trackId) => (City)trackId;

    /// <summary>
    /// The special cities are matched before the track lookup. A track code of "AB" would give
    /// "city_ab", and a city without a code falls back to "city_le".
    /// </summary>
    public static string GetCitySprite(City city) =>
        city switch
        {
            City.Cup => "city_cup",
            City.OnileSeries => "city_onlines",
            City.Offers => "city_offers",
            _ when EnumHandler.GetTrackNameByID((int)city) is { Length: > 0 } code =>
                $"city_{code.ToLowerInvariant()}",
            _ => "city_le",
        };

    public void ChangeCity(City city, TransitionType transition_type, bool isRevenge = false)
    {
        if (isAnimating)
        {
            queuedCity = new(city, transition_type, isRevenge);
            return;
        }
        mustShowFist = isRevenge;
        // No tween is needed for the city already shown, but its mark may have changed.
        if (city == currentCity)
            ShowMark(city);
        else
            Begin(city, transition_type);
    }

    public void SetCity(City city, bool isRevenge = false)
    {
        mustShowFist = isRevenge;
        // FadeIn ends in TweenEnded too, which must take that end for a fade and not for a slide.
        transitionType = TransitionType.Fade;
        EndSlide();
        // ShowFist only turns a mark on, so the old one has to be cleared before ChangeCitySprite
        // shows the new.
        HideAllFists();
        ChangeCitySprite(currentCity = city);
        FadeIn();
    }

    public void TweenEnded_F(TransitionType t)
    {
        transitionType = t;
        TweenEnded();
    }

    public void TweenEnded()
    {
        // A fade passes here twice. The first time isFading is set, so SetCity swaps the picture
        // and starts FadeIn, and the early return keeps isAnimating on; the second time the change
        // is over.
        if (transitionType != TransitionType.Fade)
        {
            ChangeCitySprite(currentCity);
            EndSlide();
        }
        else if (isFading)
        {
            SetCity(currentCity, mustShowFist);
            return;
        }
        isAnimating = false;
        if (queuedCity is not { } next)
            return;
        // Cleared before the request is started, or the end of that change would start it again.
        queuedCity = null;
        ChangeCity(next.city, next.transitionType, next.mustShowFist);
    }

    public void ShowFist(City city)
    {
        // A city outside the list has index -1, for which ElementAtOrDefault gives null, and no
        // mark is lit.
        fists.ElementAtOrDefault(Array.IndexOf(FistCities, city))?.Active = true;
        mustShowFist = false;
    }

    public void HideAllFists() => Array.ForEach(fists, fist => fist.Active = false);

    public void FadeIn()
    {
        isFading = false;
        ta_blackwall.Rewind();
    }

    public void FadeOut()
    {
        isFading = true;
        ta_blackwall.Restart();
        ta_cityName.PlayBack();
    }

    public void Translate(bool left)
    {
        // left names the side the new picture enters from: it slides from -screenW to 0 while the
        // old one leaves from 0 to +screenW.
        Vector3 away = new(left ? MapLayout.screenW : -MapLayout.screenW, 0, 0);
        s_city2.SpriteName = GetCitySprite(currentCity);
        s_city2.Node.Active = true;
        (tp_city_1.From, tp_city_1.To) = (Vector3.Zero, away);
        (tp_city_2.From, tp_city_2.To) = (-away, Vector3.Zero);
        tp_city_1.Restart();
        tp_city_2.Restart();
        ta_cityName.PlayBack();
    }

    public void ChangeCitySprite(City city)
    {
        s_city.SpriteName = GetCitySprite(city);
        // Only cities numbered below City.Cup have their name faded in again after FadeOut or
        // Translate played it back.
        if (city < City.Cup)
            ta_cityName.Restart();
        ShowName();
        ShowMark(city);
    }

    /// <summary>The map may have been closed to change the language.</summary>
    protected override void OnEnabled() => ShowName();

    // A tween whose end never comes must not hold up every later change.
    protected override void OnFrame()
    {
        // The limit is converted to ticks: 1.4 seconds are 14,000,000 of them.
        if (
            isAnimating
            && TickClock.Ticks - timeStarterAnimation > maxAnimationDuration * TimeSpan.TicksPerSecond
        )
            isAnimating = false;
    }

    void Begin(City city, TransitionType transition)
    {
        currentCity = city;
        transitionType = transition;
        timeStarterAnimation = TickClock.Ticks;
        // An instant change has no tween whose end could clear the flag, so it is not set.
        isAnimating = transition != TransitionType.Instant;
        if (transition == TransitionType.Instant)
            ChangeCitySprite(city);
        else if (transition == TransitionType.Fade)
            FadeOut();
        else
        {
            Translate(left: transition == TransitionType.TranslateLeft);
            // mustShowFist is left untouched, so a mark that was asked for appears when the slide
            // ends.
            HideAllFists();
        }
    }

    void EndSlide()
    {
        // The tweens are stopped first, so that they cannot move the pictures away from where they
        // are put here.
        tp_city_1.Enabled = tp_city_2.Enabled = false;
        s_city.Node.LocalPosition = Vector3.Zero;
        s_city2.Node.Active = false;
    }

    /// <summary>
    /// Names are numbered one below the cities: city 5 takes name 4.
    /// </summary>
    void ShowName() => l_name.Text = Strings.Instance.get_racename((int)currentCity - 1);

    void ShowMark(City city)
    {
        if (mustShowFist)
            ShowFist(city);
        else
            HideAllFists();
    }
}
