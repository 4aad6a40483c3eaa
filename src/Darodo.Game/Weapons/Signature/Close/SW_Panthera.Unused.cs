/*
 * Passes a request for the cage on to FireProjectile.
 */
namespace Darodo.Game;

public sealed partial class SW_Panthera
{
    public void PutCage() => FireProjectile();
}
