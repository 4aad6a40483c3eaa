/*
 * Reads touches into two gestures: an upward swipe on the left for nitro, and a vertical swipe on
 * the right that fires the front weapon when it goes up and the back weapon when it goes down.
 * TouchBegan records the finger and where it landed, ReadTouches follows it by its id, and
 * TouchEnded settles the gesture. CheckWeaponSwipe measures the fire swipe against minSwipeDist
 * and drives the preview. In the button layout a touch fires no weapon here.
 */
namespace Darodo.Racing;

// What the fingers do on a touch screen.
public sealed partial class @guicontrollers
{
    const int SwipeLayout = 0;
    const int ButtonLayout = 1;
    const int NoFinger = -1;

    /// <summary>
    /// Fixed when the type is set up. On a 1000 by 500 screen, fire takes x 500 to 1000 and y 0 to
    /// 400, and nitro x 0 to 400, so one touch cannot start both.
    /// </summary>
    static readonly Rect _button_fire = new(0.5f * Screen.Width, 0, 0.5f * Screen.Width, 0.8f * Screen.Height);
    static readonly Rect _button_nitro = new(0, 0, 0.4f * Screen.Width, Screen.Height);
    static readonly Rect _button_handbrake = new(0, 0, 0.4f * Screen.Width, 0.8f * Screen.Height);

    /// <summary>Inches as given; pixels once the screen is set up.</summary>
    public float minSwipeDist = 0.25f;
    public Node weaponset_swipe = null!;
    public Node weaponset_buttons = null!;
    public Node sw_enabler = null!;
    public Node swipe_view = null!;
    public Node nitroContainerTransform = null!;
    public int uiWeaponsSystem;

    int idTouchFire = NoFinger;
    int idTouchNitro = NoFinger;
    Vector2 startFirePos;
    Vector2 nitroStartPos;
    /// <summary>
    /// The offset applied last, in screen pixels.
    /// </summary>
    Vector3 nitroOffset;

    public Rect Button_handbrake => _button_handbrake;

    Sprite swipe_sprite => field ??= swipe_view.Child("swipe_progress")!.Require<Sprite>();
    ProgressBar swipe_progress => field ??= swipe_sprite.Node.Require<ProgressBar>();

    public void cancelSWShot()
    {
        sw_enabler.Child("icon_effect")!.Require<AlphaTween>().Style = TweenStyle.Once;
        sw_enabler.Active = false;
    }

    /// <param name="offset">Screen pixels from the place that the nitro control was designed at.</param>
    public void SetNitroPositionOffset(Vector3 offset)
    {
        // Moves by the difference from the last offset, so calls do not add up: 100 and then 40
        // moves back by 60, and zero restores the designed place. The factor turns screen pixels
        // into design units.
        nitroContainerTransform.LocalPosition +=
            (offset - nitroOffset) * WidgetRoot.DesignHeight / Screen.Height;
        nitroOffset = offset;
    }

    void ReadTouches()
    {
        for (int i = 0; i < Handheld.Touches.Count; i++)
        {
            var touch = Handheld.Touches[i];
            if (touch.Stage == TouchStage.Began)
                TouchBegan(touch);
            else if (touch.Stage is TouchStage.Ended or TouchStage.Cancelled)
                TouchEnded(touch);
            else if (
                touch.Stage == TouchStage.Moved
                && touch.Finger == idTouchFire
                && uiWeaponsSystem == SwipeLayout
            )
                CheckWeaponSwipe(touch.Position);
        }
    }

    void TouchBegan(Touch touch)
    {
        if (_button_fire.Contains(touch.Position))
        {
            // A later finger in the area takes the gesture over.
            idTouchFire = touch.Finger;
            startFirePos = touch.Position;
            swipe_progress.progress = 0;
        }
        if (_button_nitro.Contains(touch.Position))
        {
            idTouchNitro = touch.Finger;
            nitroStartPos = touch.Position;
        }
    }

    void TouchEnded(Touch touch)
    {
        if (touch.Finger == idTouchNitro)
        {
            idTouchNitro = NoFinger;
            if (touch.Position.Y - nitroStartPos.Y > minSwipeDist)
                Nitro(true);
        }
        if (touch.Finger != idTouchFire)
            return;
        if (uiWeaponsSystem == SwipeLayout)
        {
            // Catches a fast swipe that ended before a Moved stage was seen past the threshold.
            CheckWeaponSwipe(touch.Position);
            // Must follow the check, which may have just set the front weapon firing.
            FireForward(false);
            swipe_view.Active = false;
            swipe_sprite.Color = Color.White;
            idTouchFire = NoFinger;
        }
        cancelSWShot();
    }

    void CheckWeaponSwipe(Vector2 position)
    {
        float rise = position.Y - startFirePos.Y;
        float reach = MathF.Abs(rise) / minSwipeDist;
        // With a minSwipeDist of 80 pixels, more than 16 start the preview, more than 80 fire, and
        // 240 fill the bar.
        swipe_progress.progress = reach / 3;
        // Points the view up or down; a scale of 0 would flatten it.
        if (rise != 0)
            swipe_view.LocalScale = new(1, MathF.Sign(rise), 1);
        if (reach > 0.2f && !swipe_view.Active)
            PreviewSwipe(rise > 0 ? frontWeapon : backWeapon);
        if (reach <= 1)
        {
            swipe_sprite.Color = Color.White;
            return;
        }
        cancelSWShot();
        if (rise > 0)
            FireForward(true);
        else
            FireBack(true);
    }

    void PreviewSwipe(WeaponType aimed)
    {
        swipe_view.Require<Sprite>().Color = aimed == WeaponType.None ? Color.White : Color.Red;
        if (!HasAnyWeapon)
            return;
        swipe_view.Active = true;
        swipe_view.Require<AlphaTween>().Restart();
    }
}
