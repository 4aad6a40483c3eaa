/*
 * Compares the icon file embedded in the test assembly with one drawn afresh from the SVG picture.
 * Draw renders each size, Pack builds an icon file from the results, and Frames takes both files
 * apart again, so that the comparison is between decoded pixels and not between bytes. When they
 * differ, the new file is left in the temporary folder and the test fails with a message telling
 * where to copy it.
 */
using System.Buffers.Binary;

namespace Darodo.Racing.Tests.Presentation;

/// <summary>Windows reads the executable's icon from a file, which must keep up with the drawing that the window shows.</summary>
public class ExecutableIconTests
{
    /// <summary>
    /// Pictures are compared by position, so the kept file must hold these sizes in this order.
    /// </summary>
    static readonly int[] Sizes = [16, 32, 48, 64, 256];

    [Fact]
    public void The_executable_bears_the_icon_of_the_window()
    {
        using var stream = typeof(ExecutableIconTests).Assembly.GetManifestResourceStream("icon.ico")!;
        byte[] kept = new byte[stream.Length];
        stream.ReadExactly(kept);
        byte[] drawn = Pack([.. Sizes.Select(Draw)]);
        // The counts are compared first because Zip stops at the shorter list and would overlook
        // missing pictures.
        if (kept[4] == drawn[4] && !Frames(kept).Zip(Frames(drawn), Differ).Contains(true))
            return;
        string fresh = Path.Combine(Path.GetTempPath(), "icon.ico");
        File.WriteAllBytes(fresh, drawn);
        Assert.Fail($"The icon was redrawn: copy {fresh} to src/Darodo.");
    }

    static Texture Draw(int size)
    {
        string drawing = ContentFiles.All.ReadText("Art/App/icon.svg");
        var texture = SvgPicture
            .Parse(drawing.Replace("width=\"128\" height=\"128\"", $"width=\"{size}\" height=\"{size}\""))
            .ToTexture();
        // Replace does nothing if the drawing no longer states 128 by 128 in just this form; this
        // check catches that.
        Assert.Equal(size, texture.Width);
        // Divides the alpha out again: a channel of 64 at alpha 128 becomes 64 * 255 / 128 = 127.
        // Fully clear pixels are skipped, since their alpha of 0 can't be divided by.
        for (int i = 0; i < texture.Pixels.Length; i += 4)
        for (int channel = 0; channel < 3 && texture.Pixels[i + 3] > 0; channel++) // the colours are premultiplied
            texture.Pixels[i + channel] = (byte)
                Math.Min(255, texture.Pixels[i + channel] * 255 / texture.Pixels[i + 3]);
        return texture;
    }

    /// <summary>
    /// The average may be off by one step of 255, so slight differences in rendering don't count as
    /// a new drawing. Widths come first, since Zip would cut unequal pictures to the shorter.
    /// </summary>
    static bool Differ(Texture a, Texture b) =>
        a.Width != b.Width || a.Pixels.Zip(b.Pixels, (x, y) => Math.Abs(x - y)).Average() > 1;

    // An icon file: a header of 6 bytes, 16 for each picture, then the pictures as PNG files.
    static byte[] Pack(Texture[] pictures)
    {
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        byte[][] contents = [.. pictures.Select(picture => picture.EncodePng())];
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        int offset = 6 + 16 * pictures.Length;
        // The step adds the length of the current picture and then moves on to the next. With five
        // pictures the first starts at 6 + 16 * 5 = 86.
        for (int i = 0; i < pictures.Length; offset += contents[i++].Length)
        {
            writer.Write([(byte)pictures[i].Width, (byte)pictures[i].Height, 0, 0, 1, 0, 32, 0]); // 256 is written as 0
            writer.Write(contents[i].Length);
            writer.Write(offset);
        }
        foreach (byte[] content in contents)
            writer.Write(content);
        return file.ToArray();
    }

    static IEnumerable<Texture> Frames(byte[] file)
    {
        for (int i = 0; i < file[4]; i++)
        {
            // Must match the layout that Pack writes: eight bytes of description, then the length,
            // then the offset.
            int entry = 6 + 16 * i;
            int length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(entry + 8));
            int offset = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(entry + 12));
            yield return Texture.Decode(file[offset..(offset + length)])!;
        }
    }
}
