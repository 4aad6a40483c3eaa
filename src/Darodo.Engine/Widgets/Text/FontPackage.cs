using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Darodo.Engine;

/// <summary>Takes font files out of the embedded font package without loading it as code.</summary>
static class FontPackage
{
    public static byte[] Read(string fileName)
    {
        using var image = new PEReader(typeof(FontPackage).Assembly.GetManifestResourceStream("FontPackage")!);
        // The package's only resource: its length, an index, then the files.
        var archive = image
            .GetSectionData(image.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress)
            .GetReader();
        archive.ReadInt32();
        int dataStart = archive.ReadInt32() + archive.Offset;
        archive.ReadInt32(); // format version
        for (int left = archive.ReadInt32(); left > 0; left--)
        {
            string? path = archive.ReadSerializedString();
            int offset = archive.ReadInt32();
            int length = archive.ReadInt32();
            if (path != "/Assets/" + fileName)
                continue;
            archive.Offset = dataStart + offset;
            return archive.ReadBytes(length);
        }
        throw new FileNotFoundException("The font package has no such file.", fileName);
    }
}
