/*
 * Turns a CarData into XML text and back, and moves that text to and from disk. Save serializes
 * the record into _data, then CreateXML writes _data out; LoadXML reads a file into _data and
 * parses it. Both file paths first pass the name through Accepts, and a refused name ends the call
 * with a log line. Because _data is shared by saving and loading, it holds whichever text was
 * handled last.
 */
using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Darodo.Developer;

/// <summary>Keeps a <see cref="CarData"/> in an XML file. Failures are logged, and lose nothing.</summary>
public sealed class XMLSaveLoad
{
    static readonly XmlSerializer Serializer = new(typeof(CarData));

    /// <summary>The text last made or read.</summary>
    public string _data = "";

    public static string UTF8ByteArrayToString(byte[] bytes) => Encoding.UTF8.GetString(bytes);

    public static byte[] StringToUTF8ByteArray(string text) => Encoding.UTF8.GetBytes(text);

    public static string SerializeObject(CarData record)
    {
        using var bytes = new MemoryStream();
        // The inner using closes the writer, which flushes it, before the bytes are taken below.
        // Without that the end of the document could be missing.
        using (var writer = XmlWriter.Create(bytes, new() { Encoding = Encoding.UTF8 }))
            Serializer.Serialize(writer, record);
        return UTF8ByteArrayToString(bytes.ToArray());
    }

    public static CarData? DeserializeObject(string text)
    {
        // The text goes back to UTF-8 bytes so that it agrees with the encoding named in the XML
        // declaration.
        using var reader = XmlReader.Create(new MemoryStream(StringToUTF8ByteArray(text)));
        return (CarData?)Serializer.Deserialize(reader);
    }

    /// <summary>Does nothing: every call takes its own file name.</summary>
    public static void SetProprietiesFileXML(string fileName) { }

    public void Save(CarData record, string path, string fileName)
    {
        _data = SerializeObject(record);
        CreateXML(path, fileName);
        TqDebug.Log(_data);
    }

    /// <summary>
    /// Writes whatever _data holds at the moment, so Save fills it first. Path and name are joined
    /// without a separator, so the path has to end with one.
    /// </summary>
    public void CreateXML(string path, string fileName)
    {
        if (!Accepts(fileName))
            return;
        try
        {
            AtomicFile.Write(path + fileName, _data);
            TqDebug.Log("File written.");
        }
        catch (IOException error)
        {
            TqDebug.LogError($"{path}{fileName} could not be written: {error.Message}");
        }
    }

    /// <summary>None if the file is missing, empty or unusable.</summary>
    public CarData? LoadXML(string path, string fileName)
    {
        if (!Accepts(fileName) || !File.Exists(path + fileName))
            return null;
        try
        {
            // _data is replaced before parsing, so it keeps the text even when the parse fails and
            // null is returned.
            _data = File.ReadAllText(path + fileName);
            return _data == "" ? null : DeserializeObject(_data);
        }
        catch (Exception error)
            when (error
                    is IOException
                        or UnauthorizedAccessException
                        or InvalidOperationException
                        or XmlException
            )
        {
            TqDebug.LogError($"{path}{fileName} could not be read: {error.Message}");
            return null;
        }
    }

    // The name is a translated text, which the server may replace.
    static bool Accepts(string fileName)
    {
        // Separators, a colon or ".." could lead out of the given folder. The test is broad:
        // "a..b" is refused too.
        bool plain = fileName.IndexOfAny(['/', '\\', ':', '\0']) < 0 && !fileName.Contains("..");
        if (!plain)
            TqDebug.LogError($"\"{fileName}\" is not a plain file name.");
        return plain;
    }
}
