using System.Text;

namespace Orvane.Runtime;

/// <summary>A folder: the shipped content, or the place for the player's data. Paths use '/'.</summary>
public interface IFiles
{
    bool Exists(string path);
    byte[] Read(string path);

    /// <summary>For large files: what is read goes wherever the reader wants it.</summary>
    Stream Open(string path) => new MemoryStream(Read(path), writable: false);

    void Write(string path, ReadOnlySpan<byte> bytes);
    void Delete(string path);

    /// <summary>A file that somebody else has written can't be read, but moved.</summary>
    void Move(string path, string newPath) => throw new NotSupportedException();

    /// <summary>All files in a folder and below it, as paths that <see cref="Read"/> takes.</summary>
    IEnumerable<string> List(string folder);

    long SizeOf(string path);

    /// <summary>How much more can be written; null when nobody knows.</summary>
    long? FreeBytes => null;

    /// <summary>When the file was last written, in UTC.</summary>
    DateTime ChangedAt(string path);

    string ReadText(string path)
    {
        // Some editors put a mark before the first letter.
        ReadOnlySpan<byte> text = Read(path), mark = Encoding.UTF8.Preamble;
        return Encoding.UTF8.GetString(text.StartsWith(mark) ? text[mark.Length..] : text);
    }
}
