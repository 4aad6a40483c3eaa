/*
 * Follows the events of DeathmatchManager while enabled. A change of points goes to the chart
 * first and then to the place label, which takes its place from the chart. A rival who kills the
 * player gets the skull, and it goes when the player takes revenge.
 */
namespace Darodo.Racing;

/// <summary>The overlay of a deathmatch: the points chart, and a skull over the car to take revenge on.</summary>
public sealed class UIDeathmatch : ClockOverlay
{
    public Sprite s_revenge_skull = null!;
    public Node chartContainer = null!;
    public Template chartPrefab = null!;
    public Color playerColor = Color.White;

    /// <summary>
    /// Made at first use, since it needs the scene's cars and the fields above.
    /// </summary>
    public PointsChart chart => field ??= new(chartContainer, chartPrefab, 3, playerColor);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // These events are static and outlive the overlay, so OnDisabled must remove each handler
        // added here.
        DeathmatchManager.pointsChanged += PointsChanged;
        DeathmatchManager.killRevenged += KillRevenged;
        DeathmatchManager.carKilled += CarKilled;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        DeathmatchManager.pointsChanged -= PointsChanged;
        DeathmatchManager.killRevenged -= KillRevenged;
        DeathmatchManager.carKilled -= CarKilled;
    }

    // A deathmatch is decided by points, so the place on the road would mislead.
    protected override void PlayerPositionChanged(int tPos) => base.PlayerPositionChanged(chart.getPlayerPos());

    protected override void RaceEnded()
    {
        // Comes first because the base method measures the message queue for finishTime.
        AnnounceFinish();
        base.RaceEnded();
    }

    void PointsChanged(int carIndex, int points)
    {
        chart.PointsChanged(carIndex, points);
        // The override replaces this argument with the place in the chart, which is why the chart
        // is updated first.
        PlayerPositionChanged(Player.carPosition);
    }

    void KillRevenged(CarInfo killed, CarInfo killer)
    {
        if (killed == Player)
            Announce(killer.OwnerName, Texts.get_u("has taken revenge on you"), whiteFirst: true);
        if (killer != Player)
            return;
        Announce(Texts.get_u("you took revenge on"), killed.OwnerName);
        s_revenge_skull.Node.Active = false;
    }

    void CarKilled(CarInfo killed, CarInfo killer)
    {
        // A crash of the player's own making marks nobody. A later killer takes the skull over
        // from an earlier one.
        if (killed != Player || killer == Player)
            return;
        s_revenge_skull.Node.Active = true;
        s_revenge_skull.Node.Require<BossFollow>().setTarget(killer);
    }
}
