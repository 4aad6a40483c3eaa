namespace Darodo.Racing;

/// <summary>Lets the weapon that made an explosion remove it, and tell its damage trigger whom to spare.</summary>
public sealed class ExplosionClass : Component
{
    public void DestroyMe(float waitTime) => Node.Destroy(waitTime);

    public void SendCarOwnerID(int id) => Node.GetBelow<SmartTrigger>()?.exceptionCarID = id;
}
