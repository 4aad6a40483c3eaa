/*
 * Announces kills that involve the player, hides the overlay when the player is killed, and counts
 * kills in quick succession. CarKilled passes the player's kills to CountCombo, which opens or
 * extends a time window, and RunDownCombo closes it when comboTime has passed without another.
 */
namespace Darodo.Racing;

// Kill messages and the combo counter.
public abstract partial class UIMode
{
    public float comboTime = 5;

    readonly HudSound ordinaryKillSound = new("KILL_ORDN");
    readonly HudSound doubleKillSound = new("KILL_DBL");
    readonly HudSound tripleKillSound = new("KILL_TRPL");
    readonly HudSound crazyKillSound = new("KILL_CRZ");
    float comboTimer;
    int combos;
    bool comboPossible;

    void CarKilled(CarInfo killed, CarInfo killer)
    {
        if (killed != killer)
        {
            // Counted for every killer, not just the player; a crash, where killed and killer are
            // the same, adds nothing.
            killer.carAchievementStats!.numberOfKills++;
            if (killer.carInfoIndex == 0)
                Announce(Texts.get_u("you killed"), killed.playerName);
            if (killed.carInfoIndex == 0)
                Announce(Texts.get_u("you were killed by"), killer.playerName);
        }
        else if (killed.IsPlayer)
            Announce(Texts.get_u("you"), Texts.get_u("have crashed"), whiteFirst: true);
        if (killed.carInfoIndex == 0)
            SetVisible(false, false);
        if (killer.carInfoIndex == 0)
            CountCombo(killer.carAchievementStats!);
    }

    /// <summary>
    /// The first kill only opens the window. Within it, the second finds combos at 0 and is a
    /// double, the third finds 1 and is a triple, and each later one is a madness kill.
    /// </summary>
    void CountCombo(CarAchievementStats stats)
    {
        if (combos == 0)
            ordinaryKillSound.Play();
        if (comboPossible)
            switch (combos++)
            {
                case 0:
                    Celebrate("double kill", doubleKillSound, ref stats.numberOfDoubleKills);
                    break;
                case 1:
                    Celebrate("triple kill", tripleKillSound, ref stats.numberOfTripleKills);
                    break;
                default:
                    Celebrate("madness kill", crazyKillSound, ref stats.numberOfMadnessKills);
                    break;
            }
        comboPossible = true;
        // Each kill restarts the full time, so a chain can last longer than comboTime.
        comboTimer = comboTime;
    }

    /// <summary>
    /// The counter comes by reference, so that one method can raise whichever statistic the caller
    /// picks.
    /// </summary>
    void Celebrate(string key, HudSound sound, ref int counter)
    {
        PopUp(key);
        sound.Play();
        counter++;
    }

    void RunDownCombo()
    {
        // The timer stands still while the race is not running, because the subtraction comes last
        // in the condition.
        if (raceRunning && comboPossible && (comboTimer -= Clock.Delta) <= 0)
        {
            combos = 0;
            comboPossible = false;
        }
    }
}
