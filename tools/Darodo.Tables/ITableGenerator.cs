namespace Darodo.Tables;

/// <summary>Writes one or more shipped files. Every class that implements this runs in the build.</summary>
public interface ITableGenerator
{
    /// <exception cref="InvalidDataException">A source is wrong; the message becomes a build error.</exception>
    void Generate(TableSet tables);
}
