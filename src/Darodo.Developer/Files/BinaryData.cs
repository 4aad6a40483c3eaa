namespace Darodo.Developer;

/// <summary>Keeps bytes, or a picture, in a file of their own. Failures reach the caller.</summary>
public static class BinaryData
{
    const int DataFolderTail = 6;

    public static void Serialize(string filename, byte[] bytes) => AtomicFile.Write(filename, bytes);

    public static byte[] Deserialize(string filename) => File.ReadAllBytes(filename);

    public static void Save(Texture texture, string filename) => Serialize(filename, texture.EncodePng());

    public static Texture Loader(string filename) =>
        Texture.Decode(Deserialize(filename))
        ?? throw new InvalidDataException($"{filename} holds no picture.");

    /// <summary>Shortens a path inside the game's own data folder to that folder's last letters and what follows.</summary>
    public static string CutFile(string file) =>
        file.IndexOf(ShippedFolder.location, StringComparison.Ordinal) is >= 0 and var start
            ? file[Math.Max(start, start + ShippedFolder.location.Length - DataFolderTail)..]
            : file;
}
