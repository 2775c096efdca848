using Microsoft.Data.Sqlite;

namespace Orvane.LocalServer;

/// <summary>What was looked up last is ready in memory: most answers need the same records, and change few of them.</summary>
internal sealed partial class Store
{
    /// <summary>More than a player and their neighbors own. Where thousands play, those who have left make way.</summary>
    private const int MostRows = 5000;

    private readonly Dictionary<(string Kind, long Id), Row> rows = [];

    /// <summary>What was found of each kind since one of its records has last changed.</summary>
    private readonly Dictionary<string, Dictionary<(string Condition, object Value), List<Row>>> found = [];

    /// <summary>Forgets everything, since some of it has not been kept after all.</summary>
    public void Forget()
    {
        rows.Clear();
        found.Clear();
    }

    private void Forget(string kind, long id)
    {
        rows.Remove((kind, id));
        found.Remove(kind);
    }

    private List<Row> Read(string kind, string condition, object value)
    {
        if (rows.Count > MostRows) Forget();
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

        public string Text
        {
            get => text;
            set => (text, read) = (value, null);
        }

        /// <summary>It is everybody's: each answer has a copy of its own, which it may change.</summary>
        public OvObject Read(Kind kind) =>
            read ??= kind.TryRead(Text, out string fault) ?? throw new UnreadableException(kind, Id, Owner, fault);
    }
}
