using Orvane.Model.Designs;

namespace Orvane.Game.Engine.Designs;

/// <summary>The base of the managers that own tables of the game's designs.</summary>
public abstract partial class DesignManager<T> : SingletonManager<T> where T : DesignManager<T>, new()
{
    private readonly List<IDesignTable> tables = [];

    /// <summary>Which tables are in memory, by their names.</summary>
    public Dictionary<string, bool> hasLoadedDesignsDict { get; } = [];

    /// <summary>While a game starts, the loading scene decides where each table comes from.</summary>
    protected bool IsStartingUp => Stage.Scenes.Active.Name == nameof(GameSceneName.LoadingScene);

    public bool HasLoadedDesignsHelper(string designKey) => hasLoadedDesignsDict.GetValueOrDefault(designKey);

    /// <summary>Takes the manager's own tables out of a bundle that has just been read, perhaps on a worker.</summary>
    public virtual void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container)
    {
        foreach (IDesignTable table in tables) table.TakeFrom(container);
    }

    /// <summary>One of the manager's tables, for its constructor. The name is that of <see cref="DesignTableCatalog"/>.</summary>
    protected DesignTable<TDesign> Table<TDesign>(string name, Func<string, IDesignContainer<TDesign>> read,
        Func<AllDesignsUnionContainer, IDesignContainer<TDesign>?> findIn, Func<TDesign, int> idOf) where TDesign : OvObject, new()
    {
        DesignTable<TDesign> table = new(this, DesignTableCatalog.Find(name), hasLoadedDesignsDict, read, findIn, idOf);
        tables.Add(table);
        return table;
    }

    protected void LoadKeptTables()
    {
        foreach (IDesignTable table in tables) table.Load(null);
    }

    protected override void Awake()
    {
        foreach (IDesignTable table in tables) table.Inherit();
        if (!IsStartingUp && DesignTables.DownloadDesignType == DownloadDesignTypeEnum.Separate) LoadKeptTables();
    }

    protected override void OnEnable() => DesignTables.OnParsingDesignFinish += OnParsingDesignFromUnionContainer;

    protected override void OnDisable() => DesignTables.OnParsingDesignFinish -= OnParsingDesignFromUnionContainer;
}
