namespace Darodo.Racing;

/// <summary>An effect zone of a track, which cars report entering and leaving.</summary>
public partial class EffectClass : Component
{
    public virtual void setTriggerEnter(Node car) { }
}
