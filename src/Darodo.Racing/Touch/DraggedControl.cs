namespace Darodo.Racing;

/// <summary>A touch control that is dragged sideways within one zone.</summary>
public abstract class DraggedControl : TouchControl
{
    // The zone's corner, as shares of the screen.
    public float widthRelOffset = 0.025f;
    public float heightRelOffset = 0.03f;

    protected bool isMovingFinger;
    protected float jCtrlCurPos; // pixels from the left; its height steers nothing

    int touchID = -1;

    protected Rect jActiveZone { get; private set; }

    /// <summary>-1 at the zone's left edge, 1 at its right.</summary>
    protected float Deflection => (jCtrlCurPos - jActiveZone.Centre.X) / (jActiveZone.Width / 2);

    protected void SetZone(Vector2 size)
    {
        jActiveZone = new Rect(widthRelOffset * Screen.Width, heightRelOffset * Screen.Height, size.X, size.Y);
        (CarControlData.activeZoneLeft, CarControlData.activeZoneRight) = (jActiveZone, default);
        jCtrlCurPos = jActiveZone.Centre.X;
        active = jActiveZone.Width != 0;
    }

    /// <summary>A finger that slides out of the zone holds its last steering until it lifts.</summary>
    protected void TrackFinger()
    {
        for (int i = 0; i < Handheld.Touches.Count; i++)
        {
            var touch = Handheld.Touches[i];
            bool isInside = jActiveZone.Contains(touch.Position);
            if (isInside)
            {
                touchID = touch.Finger;
                jCtrlCurPos = touch.Position.X;
            }
            if (isInside && touch.Stage == TouchStage.Began)
            {
                isMovingFinger = true;
                TqDebug.Log("+++++++++++++++++Touch Began ++++++++++++++++");
            }
            if (touch.Finger != touchID || touch.Stage is not (TouchStage.Ended or TouchStage.Cancelled))
                continue;
            isMovingFinger = false;
            if (touch.Stage == TouchStage.Ended)
                TqDebug.Log("+++++++++++++++++Touch Ended ++++++++++++++++");
        }
    }
}
