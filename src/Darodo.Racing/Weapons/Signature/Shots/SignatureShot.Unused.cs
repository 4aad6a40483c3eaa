/*
 * Hands the shot's position, force and radius to Hits.PushAround.
 */
namespace Darodo.Racing;

public abstract partial class SignatureShot
{
    public void ApplyPushingForce() => Hits.PushAround(Node.Position, damageForce, damageRadius);
}
