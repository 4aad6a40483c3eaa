namespace Darodo.Engine;

/// <summary>A file of the data folder that is written from memory, by way of the <see cref="SaveQueue"/>.</summary>
public interface ISavedFile
{
    string Name { get; }

    /// <summary>What to write at this moment; null to leave the file as it is.</summary>
    string? Content();

    /// <summary>Asked when the old file is about to be replaced: what to keep it as, or null.</summary>
    /// <exception cref="IOException">The old file cannot be looked at yet.</exception>
    string? BackupName() => null;
}
