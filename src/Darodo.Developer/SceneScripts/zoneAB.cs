namespace Darodo.Developer;

/// <summary>An unseen trigger that swaps two sets of scenery when the player enters it.</summary>
public sealed class zoneAB : Component
{
    public List<Node> _objectsEnable = [];
    public List<Node> _objectsDisable = [];

    /// <summary>When false the two lists change roles.</summary>
    public bool isBegin = true;
    public bool isDisableAllOnExit;

    protected override void OnStart() => Node.Get<Renderer>()?.Destroy();

    protected override void OnTriggerBegan(Collider other)
    {
        if (other.IsPlayers())
            Switch(isBegin, !isBegin);
    }

    protected override void OnTriggerEnded(Collider other)
    {
        if (isDisableAllOnExit && other.IsPlayers())
            Switch(false, false);
    }

    void Switch(bool first, bool second)
    {
        foreach (var node in _objectsEnable)
            node.Active = first;
        foreach (var node in _objectsDisable)
            node.Active = second;
    }
}
