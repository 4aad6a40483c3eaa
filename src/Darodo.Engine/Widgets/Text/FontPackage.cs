using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Darodo.Engine;

/// <summary>Takes font files out of the embedded font package without loading it as code.</summary>
static class FontPackage
{
    static readonly Dictionary<string, byte[]> files = ReadFiles();

    public static byte[] Read(string fileName) => files["/Assets/" + fileName];

    static Dictionary<string, byte[]> ReadFiles()
    {
        byte[] archive = ReadArchive();
        using var index = new BinaryReader(new MemoryStream(archive));
        int dataStart = sizeof(int) + index.ReadInt32();
        index.ReadInt32(); // format version
        var found = new Dictionary<string, byte[]>();
        for (int left = index.ReadInt32(); left > 0; left--)
        {
            string path = index.ReadString();
            int offset = index.ReadInt32();
            found[path] = archive.AsSpan(dataStart + offset, index.ReadInt32()).ToArray();
        }
        return found;
    }

    /// <summary>The package's only resource: an index followed by the files.</summary>
    static byte[] ReadArchive()
    {
        using var image = new PEReader(typeof(FontPackage).Assembly.GetManifestResourceStream("FontPackage")!);
        BlobReader resources = image
            .GetSectionData(image.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress)
            .GetReader();
        return resources.ReadBytes(resources.ReadInt32());
    }
}
