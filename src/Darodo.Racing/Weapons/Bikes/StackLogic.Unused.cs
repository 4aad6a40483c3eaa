namespace Darodo.Racing;

public sealed partial class StackLogic
{
    public void PushAll() => stack.ForEach(_ => Push());
}
