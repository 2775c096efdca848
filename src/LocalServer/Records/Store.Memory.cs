using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>What was looked up last is ready in memory: most answers need the same records, and change few of them.</summary>
internal sealed partial class Store
{
    /// <summary>More than thirty players and their neighbors own after years.</summary>
    private const int MostRows = 50_000;

    private readonly Dictionary<(string Kind, long Id), Row> rows = [];

    /// <summary>What was found of each kind since one of its records has last changed.</summary>
    private readonly Dictionary<string, Dictionary<(string Condition, object Value), List<Row>>> found = [];

    /// <summary>Forgets everything, since some of it has not been kept after all.</summary>
    public void Forget()
    {
        rows.Clear();
        found.Clear();
    }

    /// <summary>Called between answers: whoever hasn't been asked for longest makes way, with all that is theirs.</summary>
    public void MakeRoom()
    {
        if (rows.Count <= MostRows) return;
        int left = MostRows / 2;
        (string, long)[][] byOwner = [.. rows.GroupBy(static row => row.Value.Owner)
            .OrderByDescending(static owned => owned.Max(static row => row.Value.LastRead))
            .Select(static owned => owned.Select(static row => row.Key).ToArray())];
        foreach ((string, long)[] owned in byOwner)
            if ((left -= owned.Length) < 0) Array.ForEach(owned, key => rows.Remove(key));
        found.Clear();
    }

    private void Forget(string kind, long id)
    {
        rows.Remove((kind, id));
        found.Remove(kind);
    }

    private List<Row> Read(string kind, string condition, object value)
    {
        if (!found.TryGetValue(kind, out Dictionary<(string, object), List<Row>>? known)) found[kind] = known = [];
        if (known.TryGetValue((condition, value), out List<Row>? list)) return list;
        using SqliteDataReader reader = Command($"select id, owner, text from records where kind = $kind and {condition} order by id",
            ("$kind", kind), ("$value", value)).ExecuteReader();
        list = [];
        while (reader.Read())
        {
            long id = reader.GetInt64(0);
            if (!rows.TryGetValue((kind, id), out Row? row)) rows[(kind, id)] = row = new(id, reader.GetInt32(1), reader.GetString(2));
            list.Add(row);
        }
        return known[(condition, value)] = list;
    }

    /// <summary>A record as it is kept.</summary>
    internal sealed class Row(long id, int owner, string text)
    {
        private OvObject? read;

        public long Id => id;
        public int Owner => owner;
        public long LastRead { get; private set; }

        public string Text
        {
            get => text;
            set => (text, read) = (value, null);
        }

        /// <summary>It is everybody's: each answer has a copy of its own, which it may change.</summary>
        public OvObject Read(Kind kind)
        {
            LastRead = Stopwatch.GetTimestamp();
            return read ??= kind.TryRead(Text, out string fault) ?? throw new UnreadableException(kind, Id, Owner, fault);
        }
    }
}
