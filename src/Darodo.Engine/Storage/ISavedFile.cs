namespace Darodo.Engine;

/// <summary>A file of the data folder that is written from memory, by way of the <see cref="SaveQueue"/>.</summary>
public interface ISavedFile
{
    string Name { get; }

    /// <summary>What the old file is kept as; null to keep none.</summary>
    string? BackupName => null;

    /// <summary>What to write at this moment; null to leave the file as it is.</summary>
    /// <exception cref="IOException">It cannot be written yet.</exception>
    string? Content();
}
