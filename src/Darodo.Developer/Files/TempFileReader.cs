using System.Runtime.InteropServices;

namespace Darodo.Developer;

/// <summary>Keeps a recorded run in a file: three 32-bit numbers a point.</summary>
public static class TempFileReader
{
    public static void Serialize(string fileName, List<RoadPoint> points) =>
        AtomicFile.Write(fileName, MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(points)));

    /// <summary>A missing file is created empty.</summary>
    public static List<RoadPoint> Deserialize(string fileName)
    {
        if (!File.Exists(fileName))
            Serialize(fileName, []);
        byte[] bytes = File.ReadAllBytes(fileName);
        return bytes.Length % Marshal.SizeOf<RoadPoint>() == 0
            ? [.. MemoryMarshal.Cast<byte, RoadPoint>(bytes.AsSpan())]
            : throw new InvalidDataException($"{fileName} is not a list of road points.");
    }
}
