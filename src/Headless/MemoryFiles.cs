using System.Collections.Concurrent;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A folder that is gone with its test.</summary>
public sealed class MemoryFiles : IFiles
{
    private readonly ConcurrentDictionary<string, (byte[] Bytes, DateTime Time)> files = new();

    /// <summary>Nothing more can be written.</summary>
    public bool IsFull { get; set; }

    public long? FreeBytes { get; set; }

    /// <summary>Somebody else has written these: they can't be read, but moved and replaced.</summary>
    public HashSet<string> Foreign { get; } = [];

    /// <summary>A game's content with no picture and no text in it.</summary>
    public static MemoryFiles Blank()
    {
        MemoryFiles content = new();
        content.Write("art/index.json", "{}"u8);
        content.Write("texts/en.xml", "<Texts/>"u8);
        return content;
    }

    public bool Exists(string path) => files.ContainsKey(path);
    public byte[] Read(string path) => Find(path).Bytes;
    public long SizeOf(string path) => Find(path).Bytes.Length;
    public DateTime ChangedAt(string path) => Find(path).Time;
    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        files[path] = IsFull ? throw new IOException("The disk is full.") : (bytes.ToArray(), DateTime.UtcNow);
        Foreign.Remove(path);
    }

    public void Delete(string path) => files.TryRemove(path, out _);

    public void Move(string path, string newPath)
    {
        if (files.TryRemove(path, out (byte[] Bytes, DateTime Time) file)) files[newPath] = file;
        if (Foreign.Remove(path)) Foreign.Add(newPath);
    }

    public IEnumerable<string> List(string folder) =>
        files.Keys.Where(path => folder == "" || path.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    private (byte[] Bytes, DateTime Time) Find(string path) =>
        Foreign.Contains(path) ? throw new UnauthorizedAccessException($"Access to the path '{path}' is denied.")
        : files.TryGetValue(path, out (byte[] Bytes, DateTime Time) file) ? file : throw new FileNotFoundException(path);
}
