namespace Darodo.Racing;

/// <summary>The first shot: rises over the place, or in the tutorial flies along the car and waits there.</summary>
public sealed class PreStartCamera : StartShot
{
    const float eps = 0.1f; // metres from the finish that count as there

    public bool tutorialMode;

    bool isMoving = true;
    Vector3 finishPos;

    protected override void OnStart()
    {
        targetVelocity = Direction.Up * 3;
        if (!tutorialMode)
            return;

        finishPos =
            playerTransform.Position
            + playerTransform.Forward * 3.5f
            - playerTransform.Right * 2.5f
            + Direction.Up;
        Node.Position =
            playerTransform.Position
            - playerTransform.Forward * 8
            - playerTransform.Right * 4
            + Direction.Up * 2;
        var heading = (finishPos - Node.Position).Unit();
        velocity = heading * 1.5f;
        targetVelocity = heading * 0.2f;
    }

    protected override void OnFrame()
    {
        if (!isMoving)
            return;
        base.OnFrame();
        if (!tutorialMode)
            return;

        // At the car's waist, so that its roof is in view; lower at the end, to leave room for the introduction.
        float aimHeight = Maths.Lerp(0.1f, 0.9f, Vector3.Distance(Node.Position, finishPos) / 2.5f);
        Node.Face(playerTransform.Position + Direction.Up * aimHeight);
        // Measured along the flight, so that a long frame which jumps over the point arrives too.
        if (Vector3.Dot(finishPos - Node.Position, velocity.Unit()) <= eps)
        {
            isMoving = false;
            TutorialBeginMenu.Instance?.Pause();
        }
    }
}
