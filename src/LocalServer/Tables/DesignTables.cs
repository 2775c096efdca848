using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Collections.ObjectModel;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using Orvane.Model.Designs;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Server;
using Orvane.Model.Shared.Payloads;

namespace Orvane.LocalServer;

/// <summary>
/// The game's tables as the server plays by them and hands them out, at one moment: seasons and challenges come and go. Each is
/// read when it is first asked for; its file is named after its records.
/// </summary>
public sealed class DesignTables
{
    private static readonly Lazy<DesignTables> shipped =
        new(static () => new(Path.Combine(AppContext.BaseDirectory, "content", "designs")));

    private readonly string folder;
    private readonly DateTime now;
    private readonly Art art;
    private readonly Phrasebooks phrasebooks;

    /// <summary>The texts and the rows that are known, by what they are and when that began to be so.</summary>
    private readonly ConcurrentDictionary<(object, DateTime), Lazy<object>> texts, rows;

    /// <summary>The tables as they are at this moment, by the class of their rows.</summary>
    private readonly ConcurrentDictionary<Type, object> read = new();

    public DesignTables(string folder) : this(folder, Turn.Origin, new Art(Path.Combine(folder, "../art")),
        new Phrasebooks(Path.Combine(folder, "../texts/server")), new(), new()) { }

    private DesignTables(string folder, DateTime now, Art art, Phrasebooks phrasebooks,
        ConcurrentDictionary<(object, DateTime), Lazy<object>> texts, ConcurrentDictionary<(object, DateTime), Lazy<object>> rows)
    {
        this.folder = folder;
        this.now = now;
        this.art = art;
        this.phrasebooks = phrasebooks;
        this.texts = texts;
        this.rows = rows;
    }

    /// <summary>Those that come with the program.</summary>
    public static DesignTables Shipped => shipped.Value;

    /// <summary>The same tables at another moment.</summary>
    public DesignTables At(DateTime moment) => Turn.IsSame(now, moment) ? this : new(folder, moment, art, phrasebooks, texts, rows);

    /// <summary>The same for a test that changes rows.</summary>
    public DesignTables WithOwnRows() => new(folder, now, art, phrasebooks, texts, new());

    /// <summary>All rows, in the order of the file. They are everybody's: copy one before you change it.</summary>
    public IReadOnlyList<T> All<T>() where T : OvObject, new() => Table<T>().Values;

    public T? Find<T>(long id) where T : OvObject, new() => Table<T>().GetValueOrDefault(id);

    /// <summary>
    /// What follows from the rows and never changes, such as the fights of a day that is over. It is worked out once, and known by all on
    /// which it depends besides.
    /// </summary>
    public T Once<T>(object what, Func<T> workOut) where T : notnull => (T)rows.GetOrAdd((what, default), _ => new(() => workOut())).Value;

    /// <summary>True for rows of a table, as opposed to what players own.</summary>
    public static bool Has<T>() where T : OvObject, new() => Kind.Of(typeof(T)).IsTable;

    /// <summary>A text of the tables, or of the server itself, as a player of that language reads it.</summary>
    public string Say(string text, string language, params object?[] values) => phrasebooks.Say(text, language, values);

    /// <summary>The captains, ships and fleets that are called otherwise in that language, by their English names.</summary>
    public IReadOnlyDictionary<string, string> NamesIn(string language) => phrasebooks.Spoken(language) == Phrasebooks.English
        ? ReadOnlyDictionary<string, string>.Empty
        : Known(("names", phrasebooks.Spoken(language)), "", () => All<Fleet>().Select(static fleet => fleet.AllianceName)
            .Concat(All<Captain>().Select(static captain => captain.CaptainName))
            .Concat(All<ReadyShip>().Select(static ship => ship.ShipName))
            .Distinct().Select(name => (Name: name, Told: Say(name, language))).Where(static name => name.Told != name.Name)
            .ToDictionary(static name => name.Name, static name => name.Told));

    /// <summary>Changes with the table, in whatever language.</summary>
    public int VersionOf(string table) => Known(("version", table), table, () =>
    {
        using IncrementalHash digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        digest.AppendData(File.ReadAllBytes(PathOf(table)));
        digest.AppendData(BitConverter.GetBytes(BeginOf(table).Ticks));
        if (table is "Sprites" or "Files" or "Animations") digest.AppendData(art.Index);
        else digest.AppendData(phrasebooks.Digest);
        return VersionOf(digest.GetHashAndReset());
    });

    /// <summary>Changes with what the table says, and not with how other languages put it.</summary>
    public int ContentVersionOf(string table) => Known(("content", table), table, () => VersionOf(File.ReadAllBytes(PathOf(table))));

    /// <summary>
    /// At least 1, and so small that the versions of all tables can be added up, which clients do to see that something changed.
    /// </summary>
    public static int VersionOf(ReadOnlySpan<byte> content) =>
        1 + (int)(BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(content)) % 40_000_000);

    /// <summary>The table as clients get it: a list with its version.</summary>
    public string TextOf(string table, string language = Phrasebooks.English) =>
        KnownText(("text", table, phrasebooks.Spoken(language)), table, () => table switch
        {
            "Sprites" => TextOf(new SpriteContainer(), art.Sprites(Rows(table)), VersionOf(table)),
            "Files" => TextOf(new FileContainer(), art.Files(Rows(table)), VersionOf(table)),
            _ => Translated(Rows(table), language).ToString(SaveOptions.DisableFormatting),
        });

    /// <summary>Many of them in one compressed text, under a root of their own.</summary>
    public string BundleOf(string root, IReadOnlyList<string> tables, string language) =>
        KnownText(("bundle", root, phrasebooks.Spoken(language), string.Join(' ', tables.Select(VersionOf))), "",
            () => GZipHelper.CompressToBase64String(
                tables.Select(table => TextOf(table, language)).Prepend($"<{root}>").Append($"</{root}>")));

    /// <summary>The path of a picture or sound, by its name on the file host; null for any other name.</summary>
    public string? FindFile(string awsFilename) => art.Find(awsFilename);

    private XElement Translated(XElement rows, string language)
    {
        // Whoever reads another language finds things under their English names, too.
        foreach (XElement item in rows.Elements("ItemDesign"))
            item.SetAttributeValue("ItemDesignNameEN", item.Attribute("ItemDesignName")?.Value);
        phrasebooks.Translate(rows, language);
        return rows;
    }

    private static string TextOf<T>(IDesignContainer<T> list, IEnumerable<T> rows, int version)
    {
        list.Version = version;
        list.Records.AddRange(rows);
        return list.Serialize();
    }

    /// <summary>Rules look up rows by the thousand.</summary>
    private OrderedDictionary<long, T> Table<T>() where T : OvObject, new() =>
        (OrderedDictionary<long, T>)read.GetOrAdd(typeof(T), static (_, tables) => tables.Read<T>(), this);

    private OrderedDictionary<long, T> Read<T>() where T : OvObject, new()
    {
        Kind kind = Kind.Of(typeof(T));
        string table = kind.Name + "s";
        if (!kind.IsTable)
            throw new InvalidOperationException($"{typeof(T).Name} is no table. If it is to be one, name it in {nameof(Kind)}.");
        return Known(typeof(T), table, () =>
        {
            OrderedDictionary<long, T> rows = [];
            foreach (T row in OvObject.DeserializeList<T>(TextOf(table))) rows.Add(kind.IdOf(row), row);
            return rows;
        });
    }

    /// <summary>The file's rows with numbers in place of names, each with its time where they have one.</summary>
    private XElement Rows(string table)
    {
        string text = File.ReadAllText(PathOf(table));
        XElement rows = XElement.Parse(NameIds.ReplaceNames(table == "Animations" ? art.SpreadFrames(text) : text));
        rows.Nodes().OfType<XComment>().Remove();
        FlagNames.ToNumbers(rows);
        rows.SetAttributeValue("version", VersionOf(table));
        if (Turn.Of(table) is not { } turn) return rows;
        switch (table)
        {
            case "TaskDesigns":
                TaskTimes.Set(rows, now, All<SeasonDesign>());
                return rows;
            case "NewsDesigns":
                NewsDays.Set(rows, now);
                return rows;
            case "MissionDesigns":
                MissionWeeks.Set(rows, turn, now);
                return rows;
            case "SkinSets":
                SkinEditions.Set(rows, now);
                return rows;
        }
        int place = 0;
        int count = rows.Elements().Count();
        foreach (XElement row in rows.Elements())
        {
            (DateTime begin, DateTime end) = turn.Time(place++, count, now);
            row.SetAttributeValue(turn.Begin, $"{begin:s}");
            row.SetAttributeValue(turn.End, $"{end:s}");
        }
        return rows;
    }

    /// <summary>Long texts are seldom needed again: they are kept in half the room.</summary>
    private string KnownText(object what, string table, Func<string> make) =>
        Encoding.UTF8.GetString(Known(what, table, () => Encoding.UTF8.GetBytes(make())));

    private T Known<T>(object what, string table, Func<T> make) where T : notnull =>
        (T)(what is Type ? rows : texts).GetOrAdd((what, BeginOf(table)), _ => new(() =>
        {
            try
            {
                return make();
            }
            catch (Exception error) when (error is WireException or XmlException or JsonException or IOException
                or FormatException or ArgumentException)
            {
                throw new ServerException($"{PathOf(table)}: {error.Message}", error);
            }
        })).Value;

    /// <summary>Since when the table is as it is; most always were.</summary>
    private DateTime BeginOf(string table) => Turn.Of(table) is { } turn ? turn.BeginOf(turn.NumberAt(now)) : default;

    private string PathOf(string table) => Path.Combine(folder, table + ".xml");
}
