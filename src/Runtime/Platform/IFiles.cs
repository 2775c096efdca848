namespace Orvane.Runtime;

/// <summary>A folder: the shipped content, or the place for the player's data. Paths use '/'.</summary>
public interface IFiles
{
    bool Exists(string path);
    byte[] Read(string path);
    void Write(string path, ReadOnlySpan<byte> bytes);
    void Delete(string path);

    /// <summary>All files in a folder and below it, as paths that <see cref="Read"/> takes.</summary>
    IEnumerable<string> List(string folder);

    long SizeOf(string path);

    /// <summary>How much more can be written; null when nobody knows.</summary>
    long? FreeBytes => null;

    /// <summary>When the file was last written, in UTC.</summary>
    DateTime ChangedAt(string path);

    string ReadText(string path) => new StreamReader(new MemoryStream(Read(path))).ReadToEnd();
}
