/*
 * Redraws three rays every frame, each ten units long: red is forward, green right and blue up.
 */
namespace Darodo.Developer;

/// <summary>Draws its node's axes as guides.</summary>
public sealed class ShowLocalCoordinateSystem : Component
{
    protected override void OnFrame()
    {
        Guides.Ray(Node.Position, Node.Forward * 10, Color.Red, 0.01f);
        Guides.Ray(Node.Position, Node.Right * 10, Color.Green, 0.01f);
        Guides.Ray(Node.Position, Node.Up * 10, Color.Blue, 0.01f);
    }
}
