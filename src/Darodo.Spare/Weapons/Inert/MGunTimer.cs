namespace Darodo.Spare;

/// <summary>A record of how long a machine gun has fired and cooled, in seconds.</summary>
public sealed class MGunTimer
{
    public float maxCoolTime;
    public float cooledTime;
    public float firedTime;
    public float afterStop;
    public float afterStart;
    public float runningTime;
    public float beginNonFireTime;
    public float endNonFireTime;
}
