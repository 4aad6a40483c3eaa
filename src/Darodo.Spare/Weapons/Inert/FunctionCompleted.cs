namespace Darodo.Spare;

/// <summary>A hook for reporting that a weapon's action is over. Nothing listens to it.</summary>
public static class FunctionCompleted
{
    public static void CheckFunction(bool b, object? _classEmitter, string _handlerFunctionReceiver) { }
}
