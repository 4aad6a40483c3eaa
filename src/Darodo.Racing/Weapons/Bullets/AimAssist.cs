namespace Darodo.Racing;

/// <summary>How bullets are helped onto their target.</summary>
public static class AimAssist
{
    /// <summary>Whether a point lies in a gun's sights.</summary>
    /// <param name="width">Of the sights, as a share of the screen's.</param>
    /// <param name="byScreen">The gun aims at the middle of the screen, and not along its own axis.</param>
    public static bool Covers(Node gun, Vector3 point, float width, bool byScreen)
    {
        if (Camera.Main is not { } camera)
            return false;
        Vector3 OnScreen(float x, float depth) => camera.ViewportToWorld(new(x, 0.5f, depth));

        // The race's camera is some way behind the gun, and sees a near target deeper in the picture than the gun does.
        float depth = camera.WorldToViewport(point).Z;
        if (byScreen && depth <= 0)
            return false;
        var aim = byScreen ? (OnScreen(0.5f, depth) - gun.Position).Unit() : gun.Forward;
        float distance = Vector3.Distance(gun.Position, point);
        float aimRadius = Vector3.Distance(OnScreen(0.5f, distance), OnScreen(1, distance)) * width;
        return Vector3.Dot((point - gun.Position).Unit(), aim) > distance / float.Hypot(distance, aimRadius);
    }

    /// <summary>Turns a bullet towards a point that it has not passed yet.</summary>
    public static void CorrectBulletDirection(Node bullet, Node gun, Vector3 point)
    {
        if (
            Vector3.DistanceSquared(bullet.Position, gun.Position)
            < Vector3.DistanceSquared(point, gun.Position)
        )
            bullet.Face(point);
    }
}
