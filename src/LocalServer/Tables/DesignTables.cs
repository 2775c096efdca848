using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Xml;

namespace Orvane.LocalServer;

/// <summary>The game's tables as the server plays by them. Each is read when it is first asked for; its file is named after its records.</summary>
public sealed class DesignTables(string folder)
{
    private readonly ConcurrentDictionary<Type, object> tables = new();
    private readonly ConcurrentDictionary<string, int> versions = new();

    /// <summary>All rows, in the order of the file. They are everybody's: copy one before you change it.</summary>
    public IReadOnlyCollection<T> All<T>() where T : OvObject, new() => Table<T>().Values;

    public T? Find<T>(long id) where T : OvObject, new() => Table<T>().GetValueOrDefault(id);

    /// <summary>Another number after each change of the table's file.</summary>
    public int VersionOf(string table) => versions.GetOrAdd(table, static (table, folder) => VersionOf(File.ReadAllBytes(PathOf(folder, table))), folder);

    /// <summary>At least 1, and so small that the versions of all tables can be added up, which clients do to see that something changed.</summary>
    public static int VersionOf(ReadOnlySpan<byte> content) =>
        1 + (int)(BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(content)) % 40_000_000);

    private OrderedDictionary<long, T> Table<T>() where T : OvObject, new() =>
        (OrderedDictionary<long, T>)tables.GetOrAdd(typeof(T), static (type, folder) => Read<T>(Kind.Of(type), folder), folder);

    private static OrderedDictionary<long, T> Read<T>(Kind kind, string folder) where T : OvObject, new()
    {
        string path = PathOf(folder, kind.Name + "s");
        try
        {
            OrderedDictionary<long, T> table = [];
            foreach (T row in OvObject.DeserializeList<T>(NameIds.Number(File.ReadAllText(path)))) table.Add(kind.IdOf(row), row);
            return table;
        }
        catch (Exception error) when (error is WireException or XmlException or IOException or ArgumentException)
        {
            throw new ServerException($"{path}: {error.Message}", error);
        }
    }

    private static string PathOf(string folder, string table) => Path.Combine(folder, table + ".xml");
}
