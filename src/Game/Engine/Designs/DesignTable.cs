using Orvane.Model.Designs;

namespace Orvane.Game.Engine.Designs;

/// <summary>
/// One table of the game's designs: where it comes from, the copy on the disk, and its rows by id. A manager makes one for
/// each of its tables, and its named methods are one-line entries to them:
/// <code>
/// public ShipManager() =>
///     ships = Table("ShipDesigns", ShipDesignContainer.LoadFromText, all => all.ShipDesignContainer, ship => ship.ShipDesignId);
/// public void LoadShipDesigns(Action&lt;Outcome&gt;? handler) => ships.Load(handler);
/// </code>
/// Texts may be read on a worker; rows change on the main thread alone, and only when all of them could be read.
/// </summary>
public sealed class DesignTable<T> : IDesignTable where T : OvObject, new()
{
    /// <summary>By then it is the next day for the server, too.</summary>
    private const int MinutesAfterMidnight = 1;

    private readonly SimpleManager manager;
    private readonly DesignTableEntry entry;
    private readonly Dictionary<string, bool> loaded;
    private readonly Func<string, IDesignContainer<T>> read;
    private readonly Func<AllDesignsUnionContainer, IDesignContainer<T>?> findIn;
    private readonly Func<T, int> idOf;
    private DesignTable<T>? former;
    private bool isFilled;

    internal DesignTable(SimpleManager manager, DesignTableEntry entry, Dictionary<string, bool> loaded,
        Func<string, IDesignContainer<T>> read, Func<AllDesignsUnionContainer, IDesignContainer<T>?> findIn, Func<T, int> idOf)
    {
        this.manager = manager;
        this.entry = entry;
        this.loaded = loaded;
        this.read = read;
        this.findIn = findIn;
        this.idOf = idOf;
        former = DesignTables.Add(this) as DesignTable<T>;
    }

    /// <summary>In the server's order. The list stays the same one when its rows are replaced.</summary>
    public List<T> Rows { get; } = [];

    /// <summary>Of several rows with one id the first counts.</summary>
    public Dictionary<int, T> ById { get; } = [];

    /// <summary>Of several rows with one id the last counts.</summary>
    public bool LastCounts { get; set; }

    /// <summary>Rows that are read come after those that are there, instead of in their place.</summary>
    public bool Appends { get; set; }

    /// <summary>Runs when the rows have been replaced, for what the manager derives from them.</summary>
    public Action? Changed { get; set; }

    /// <summary>Runs when a game that was open at midnight has got the new day's rows.</summary>
    public Action? NewDay { get; set; }

    private string RequestName => $"{manager.GetType().Name}:{entry.Reply}";

    public T? Find(int id) => ById.GetValueOrDefault(id);

    /// <summary>Reads the copy on the disk.</summary>
    public void Load(Action<Outcome>? handler, bool forceThreadedExecution = true) =>
        manager.LoadAndReadXML(handler, entry.Name, entry.Reply, entry.Table, Parse, forceThreadedExecution);

    public void Download(Action<Outcome>? handler) =>
        manager.StartRoutine(manager.ServerRequestRoutine(null, RequestName, CreateRequest().Address,
            failed => handler?.Invoke(new OvServerMessage(failed.error ?? "")),
            reply => manager.ReadXML(handler, reply, entry.Reply, entry.Table, ParseAndKeep, saveXML: false, forceThreadedExecution: true),
            retryLimit: 1));

    /// <summary>Takes the rows of a table's text and marks the table as loaded.</summary>
    public void Parse(string xml)
    {
        IDesignContainer<T> list = read(xml);
        OnMainThread(() => FillAndNote(list));
    }

    /// <summary>Takes the rows of a list, for whoever keeps the account of versions.</summary>
    public void Take(IDesignContainer<T> list) => OnMainThread(() => Fill(list));

    /// <summary>Adds the row that a text describes.</summary>
    public T? ParseRow(string xml)
    {
        T? row = OvObject.Deserialize<T>(xml);
        if (row != null) Add(row);
        return row;
    }

    public void Add(T row)
    {
        Rows.Add(row);
        if (LastCounts) ById[idOf(row)] = row;
        else ById.TryAdd(idOf(row), row);
    }

    public void Clear()
    {
        Rows.Clear();
        ById.Clear();
    }

    DesignTableEntry IDesignTable.Entry => entry;
    bool IDesignTable.IsLoaded => loaded.GetValueOrDefault(entry.Name);
    bool IDesignTable.IsOfFormerDay => entry.IsDaily && RefreshDateHelper.IsDue(entry.Name);

    void IDesignTable.Inherit()
    {
        DesignTable<T>? old = former;
        // Otherwise each restart would hold on to all tables before it.
        former = null;
        if (old is not IDesignTable { IsLoaded: true }) return;
        foreach (T row in old.Rows) Add(row);
        isFilled = true;
        loaded[entry.Name] = true;
        Changed?.Invoke();
    }

    void IDesignTable.Load(Action<Outcome>? handler) => Load(handler);

    void IDesignTable.AskForNewDay() => RefreshDateHelper.ShouldRefresh(entry.Name, 0, MinutesAfterMidnight, () =>
    {
        // A manager that retires in the frame of the answer is only hidden yet, and asks nothing any more.
        manager.AskUntilAnswered(Download, () =>
        {
            if (manager.Object.IsShown) NewDay?.Invoke();
        });
        return true;
    });

    void IDesignTable.TakeFrom(AllDesignsUnionContainer bundle)
    {
        if (findIn(bundle) is { } list)
        {
            if (!manager.CheckDesignFile(entry.Version, list.Version, entry.Name))
                manager.SaveXml(entry.Name, bundle.TextOf(entry.Table, list));
            OnMainThread(() => FillAndNote(list));
        }
        // It is as the disk has it, or comes with the other bundle.
        else if (!isFilled && bundle.Covers(entry.Name) && manager.HasFile(entry.Name))
            manager.LoadAndReadXML(FetchIfNeeded, entry.Name, entry.Reply,
                entry.Table, ParseIfNeeded, forceThreadedExecution: true);
    }

    /// <summary>Fetches the table when the copy is damaged.</summary>
    private void FetchIfNeeded(Outcome ended)
    {
        if (!ended.Succeeded && !isFilled) Download(null);
    }

    /// <summary>The other bundle may have brought the table while the old one was read.</summary>
    private void ParseIfNeeded(string xml)
    {
        IDesignContainer<T> list = read(xml);
        OnMainThread(() =>
        {
            if (!isFilled) FillAndNote(list);
        });
    }

    private void ParseAndKeep(string xml)
    {
        Parse(xml);
        manager.SaveXml(entry.Name, xml);
    }

    /// <summary>Remembers the table's version, so that the next start knows whether to ask.</summary>
    private void FillAndNote(IDesignContainer<T> list)
    {
        Fill(list);
        int version = list.Version > 0 ? list.Version : entry.VersionIn(GameHooks.Current.Settings);
        StoredData.SaveDesignVersionPlayerPref(entry.Version, version);
        loaded[entry.Name] = true;
    }

    private void Fill(IDesignContainer<T> list)
    {
        if (!Appends) Clear();
        int count = Rows.Count + list.Records.Count;
        Rows.EnsureCapacity(count);
        ById.EnsureCapacity(count);
        foreach (T row in list.Records) Add(row);
        // Whoever fetches it later by themselves doesn't do all that a new day asks for.
        if (entry.IsDaily && !isFilled) RefreshDateHelper.SetRefresh(entry.Name, 0, MinutesAfterMidnight);
        isFilled = true;
        Changed?.Invoke();
    }

    private Request CreateRequest()
    {
        string[] parts = entry.Request.Split('?');
        Request request = Request.Get(parts[0]);
        foreach (string field in parts[1].Split('&'))
        {
            request.With(field, field switch
            {
                "languageKey" => LocalizationManager.Instance.CurrentServerLanguage,
                "designVersion" => entry.VersionIn(GameHooks.Current.Settings),
                "clientDateTime" => SharedManager.Instance.CurrentTime(),
                "accessToken" => GameHooks.Current.AccessToken,
                _ => throw new InvalidOperationException($"Nobody knows the '{field}' that {entry.Table} are asked for with."),
            });
        }
        return request;
    }

    private static void OnMainThread(Action action)
    {
        if (ThreadHelper.IsOnWorker) ThreadHelper.SendToMainThread(action);
        else action();
    }
}
