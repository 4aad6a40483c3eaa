using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Darodo.Career;

/// <summary>The names of the shipped data files, for a shipped folder that cannot be listed. Stored as MS-NRBF.</summary>
/// <remarks>The table tool compiles this file too, so it may use nothing else of the game.</remarks>
public sealed class ShippedFileList
{
    public const string FileName = "strFile.dat";

    // Part of the format. Players' data folders hold this list, and one that differed would count as damaged.
    const string Library = "Darodo.Game";
    const string TypeName = Library + "." + nameof(ShippedFileList);

    const int RootId = 1,
        LibraryId = 2,
        NamesId = 3;

    public List<string> fileNames = [];

    /// <summary>Lists the data files among the given names, in their order.</summary>
    public static ShippedFileList Of(IEnumerable<string> names) =>
        new()
        {
            fileNames =
            [
                .. names.Where(name =>
                    !name.Contains(".meta") && (name.Contains(".json") || name.Contains(".plist"))
                ),
            ],
        };

    /// <summary>Reads this one record shape and no other. The names become paths to write to, so each must be a bare file name.</summary>
    /// <exception cref="InvalidDataException">The bytes hold anything else.</exception>
    public static ShippedFileList FromBytes(byte[] bytes)
    {
        try
        {
            var record = NrbfDecoder.DecodeClassRecord(new MemoryStream(bytes));
            if (
                record.TypeName.Name == nameof(ShippedFileList)
                && record.GetArrayRecord(nameof(fileNames)) is SZArrayRecord<string> names
                && names.Length <= bytes.Length
                && names.GetArray().All(IsBareName)
            )
                return new() { fileNames = [.. names.GetArray().OfType<string>()] };
        }
        catch (Exception error)
            when (error
                    is SerializationException
                        or IOException
                        or InvalidOperationException
                        or InvalidCastException
                        or KeyNotFoundException
                        or NotSupportedException
                        or ArgumentException
            )
        {
            throw new InvalidDataException($"{FileName} cannot be read.", error);
        }
        throw new InvalidDataException($"{FileName} is not a list of file names.");
    }

    static bool IsBareName(string? name) =>
        name is not (null or "" or "." or "..") && name.IndexOfAny(['/', '\\', ':', '\0']) < 0;

    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        void Begin(SerializationRecordType type, params int[] fields)
        {
            writer.Write((byte)type);
            foreach (int field in fields)
                writer.Write(field);
        }

        Begin(SerializationRecordType.SerializedStreamHeader, RootId, -1, 1, 0); // no header object; version 1.0
        Begin(SerializationRecordType.BinaryLibrary, LibraryId);
        writer.Write(Library);

        Begin(SerializationRecordType.ClassWithMembersAndTypes, RootId);
        writer.Write(TypeName);
        writer.Write(1); // one member,
        writer.Write(nameof(fileNames));
        writer.Write((byte)6); // an array of texts
        writer.Write(LibraryId);
        Begin(SerializationRecordType.MemberReference, NamesId);

        Begin(SerializationRecordType.ArraySingleString, NamesId, fileNames.Count);
        for (int i = 0; i < fileNames.Count; i++)
        {
            Begin(SerializationRecordType.BinaryObjectString, NamesId + 1 + i);
            writer.Write(fileNames[i]);
        }
        Begin(SerializationRecordType.MessageEnd);
        return stream.ToArray();
    }
}
