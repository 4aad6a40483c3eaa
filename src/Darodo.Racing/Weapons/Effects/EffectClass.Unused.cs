/*
 * Gives effect zones an overridable exit hook that does nothing by default.
 */
namespace Darodo.Racing;

public partial class EffectClass
{
    public virtual void setTriggerExit(Node car) { }
}
