/*
 * Offers subclasses a trigger-exit hook that does nothing unless overridden.
 */
namespace Darodo.Game;

public partial class EffectClass
{
    public virtual void setTriggerExit(Node car) { }
}
