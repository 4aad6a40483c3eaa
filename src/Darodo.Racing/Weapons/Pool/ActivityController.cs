namespace Darodo.Racing;

/// <summary>The base of pooled objects, which are marked free instead of being deactivated.</summary>
public class ActivityController : Component
{
    bool globalActivity;

    /// <summary>Whether it is in use.</summary>
    public virtual bool IsEnable() => globalActivity;

    public virtual void ActivateObject(bool flag) => globalActivity = flag;

    public void ReLocate(Vector3 position, Quaternion rotation) => Node.SetPose(position, rotation);
}
