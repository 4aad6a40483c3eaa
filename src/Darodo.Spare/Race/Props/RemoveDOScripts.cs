namespace Darodo.Spare;

/// <summary>Turns the breakable props below it into plain scenery.</summary>
public sealed class RemoveDOScripts : Component
{
    public void RemoveScripts()
    {
        foreach (var prop in Node.Children)
        {
            prop.Get<HitDetector>()?.DestroyNow();
            prop.Get<BaseInfo>()?.DestroyNow();
            prop.Get<ObstacleBehavior>()?.DestroyNow();
        }
    }
}
