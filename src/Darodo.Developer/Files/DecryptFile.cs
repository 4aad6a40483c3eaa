namespace Darodo.Developer;

/// <summary>Deciphers a file of the data folder for reading.</summary>
public sealed class DecryptFile : Component
{
    public string fileToDecrypted = "";
    public string result = "";

    public void Decrypt() =>
        result = ShippedToPersistentCopy.ReadAllTextCrossPlatform(DataFolder.File(fileToDecrypted));
}
