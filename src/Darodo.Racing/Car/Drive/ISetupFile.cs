namespace Darodo.Racing;

/// <summary>A component that changes the car's values before it first drives.</summary>
public interface ISetupFile
{
    bool Enabled { get; }
    bool loadingSetup { get; }
}
