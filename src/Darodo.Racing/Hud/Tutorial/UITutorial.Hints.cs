/*
 * Sets up and clears the screen for the lessons that UITutorial steps through.
 * HideWhatIsNotTaughtYet empties it at the start, so that later lessons can bring controls back.
 * ActivateUIStageStuff shows a lesson's hint and the controls it needs, DeactivateUIStageStuff
 * takes the prompts away, and WellDoneOn shows or fades the praise. What a lesson switches on
 * stays on unless DeactivateUIStageStuff clears it, so the weapon objects shown for FrontWeapon
 * are still there for BackWeapon.
 */
namespace Darodo.Racing;

// What each lesson shows.
public sealed partial class UITutorial
{
    public Node?[] objectsToHide = [];
    public Node?[] nitroObjects = [];
    public Node?[] weaponObjects = [];
    public Node brakeGO = null!;
    public Node tutorialGO = null!;
    public Node c_Text = null!;
    public Label c_Label = null!;
    public AlphaTween ta_done = null!;
    public Node t_message = null!;
    public Label l_message = null!;
    public AlphaTween ta_message = null!;
    public Node t_cross_finish = null!;
    public Label l_cross_finish = null!;
    public AlphaTween ta_cross_finish = null!;

    /// <summary>The prompts for the front weapon, the back weapon and nitro.</summary>
    public Node SwipeUp_r = null!,
        SwipeDown_r = null!,
        SwipeUp_l = null!;
    public Node t_device = null!;
    public AlphaTween ta_device = null!;
    public Sprite[] carControlSprites = [];

    public void SetTextForControls()
    {
        // TutorialContainer calls this when it is enabled, and the steering text must not replace
        // another lesson's hint.
        if (stage != TutorialStage.Driving)
            return;
        // Tilt and any type not listed get the general text.
        string key = CarControlData.controlType switch
        {
            ControlsType.Buttons => "tut0_2_1",
            ControlsType.Joystick => "tut0_2_2",
            _ => "tut0_2",
        };
        ShowHint(key, GameKeys.SteerLeft, GameKeys.SteerRight);
    }

    public void ActivateNitroButtons(bool active) => nitroObjects.SetActive(active);

    public void ActivateUIStageStuff(TutorialStage lesson)
    {
        switch (lesson)
        {
            case TutorialStage.Driving:
                SetTextForControls();
                t_message.Active = t_device.Active = true;
                ta_device.Restart();
                FadeControls(1);
                break;
            case TutorialStage.Nitro:
                ShowHint("tut0_4", GameKeys.Nitro);
                ActivateNitroButtons(true);
                brakeGO.Active = SwipeUp_l.Active = true;
                break;
            case TutorialStage.FrontWeapon:
                ShowHint("tut0_5", GameKeys.FireForward);
                weaponObjects.SetActive(true);
                SwipeUp_r.Active = true;
                // Close to invisible, while the sprites stay active; PassFinish brings them back
                // to 1.
                FadeControls(0.001f);
                break;
            case TutorialStage.BackWeapon:
                ShowHint("tut0_6", GameKeys.FireBackward);
                SwipeDown_r.Active = true;
                break;
            case TutorialStage.PassFinish:
                // This lesson has its own label and tween, so DeactivateUIStageStuff has to pick
                // ta_cross_finish for it.
                l_cross_finish.Text = Texts.GetTutorialString("tut0_7").ToUpperInvariant();
                t_cross_finish.Active = brakeGO.Active = true;
                ta_cross_finish.PlayForward();
                objectsToHide.SetActive(true);
                Node.GetBelow<GUISpeed>()?.Init();
                FadeControls(1);
                break;
        }
    }

    public void DeactivateUIStageStuff(TutorialStage lesson)
    {
        // TakeStep calls this twice for a praised lesson, when the praise begins and when it ends,
        // so it has to bear repeating.
        t_device.Active = SwipeUp_l.Active = SwipeUp_r.Active = SwipeDown_r.Active = false;
        (lesson == TutorialStage.PassFinish ? ta_cross_finish : ta_message).PlayBack();
        if (lesson == TutorialStage.Nitro)
            brakeGO.Active = false;
    }

    public void WellDoneOn(bool b)
    {
        c_Label.Text = Texts.GetTutorialString("tut1_8_0");
        // Or-ed so that false leaves the node on while the tween plays back; clearing it would cut
        // the fade short.
        c_Text.Active |= b;
        ta_done.Play(forward: b);
    }

    void HideWhatIsNotTaughtYet()
    {
        tutorialGO.Active = true;
        brakeGO.Active = false;
        objectsToHide.SetActive(false);
        weaponObjects.SetActive(false);
        ActivateNitroButtons(false);
    }

    void ShowHint(string key, params GameKeys[] actions)
    {
        // Names come in the order of the actions, so SteerLeft fills {0} and SteerRight {1} of the
        // translated text.
        object[] keys = [.. actions.Select(action => KeyPrompt.NameOf(Hud.gameControls, action))];
        l_message.Text = string.Format(Texts.GetTutorialString(key), keys);
        ta_message.PlayForward();
    }

    void FadeControls(float alpha)
    {
        foreach (var sprite in carControlSprites)
            sprite.Alpha = alpha;
    }
}
