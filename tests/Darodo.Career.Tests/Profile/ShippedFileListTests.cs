/*
 * Checks the list of shipped files that lies in the build's data folder: it must name files that
 * exist, and reading it must refuse names that lead out of the folder and bytes that are cut
 * short.
 */
namespace Darodo.Career.Tests.Profile;

public class ShippedFileListTests
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "data");

    static byte[] Shipped => File.ReadAllBytes(Path.Combine(Folder, ShippedFileList.FileName));

    [Fact]
    public void The_build_lists_the_tables_that_it_ships()
    {
        var names = ShippedFileList.FromBytes(Shipped).fileNames;

        Assert.Contains("items12.json", names);
        // The last argument makes a failure name the missing file.
        Assert.All(names, name => Assert.True(File.Exists(Path.Combine(Folder, name)), name));
    }

    [Theory]
    [InlineData("../a.json")]
    [InlineData(@"..\a.json")]
    [InlineData("C:a.json")]
    public void A_name_that_leaves_the_folder_is_refused(string name) =>
        Assert.Throws<InvalidDataException>(() =>
            ShippedFileList.FromBytes(ShippedFileList.Of([name]).ToBytes())
        );

    [Fact]
    public void A_list_cut_short_anywhere_is_refused()
    {
        byte[] bytes = Shipped;
        // Runs from no bytes to one short of the whole.
        for (int length = 0; length < bytes.Length; length++)
            Assert.Throws<InvalidDataException>(() => ShippedFileList.FromBytes(bytes[..length]));
    }
}
