namespace Darodo.Developer;

/// <summary>Carries a routine's result to the routine that waits for it.</summary>
public sealed class MyCustomIENumeratorOutput
{
    object? output;

    public bool IsDone { get; private set; }
    public bool Failed { get; private set; }

    public void SetOutput(object? result)
    {
        output = result;
        IsDone = true;
    }

    public void SetFailed() => Failed = true;

    public object? GetOutput()
    {
        if (!IsDone)
            TqDebug.LogError("MyCustomIENumeratorOutput: GetOuput but is not done yet!");
        return output;
    }
}
