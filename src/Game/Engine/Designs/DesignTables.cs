namespace Orvane.Game.Engine.Designs;

/// <summary>All tables of this game, whichever manager has them.</summary>
internal static class DesignTables
{
    private static readonly PerRun<Dictionary<string, IDesignTable>> known = new(() => []);
    private static readonly PerRun<Action<AllDesignsUnionContainer>?> onParsingDesignFinish = new();
    private static readonly PerRun<DownloadDesignTypeEnum> downloadDesignType = new(() => DownloadDesignTypeEnum.Separate);

    /// <summary>A bundle of tables has been read, on whatever thread this is; each manager takes its own.</summary>
    public static event Action<AllDesignsUnionContainer>? OnParsingDesignFinish
    {
        add => onParsingDesignFinish.Value += value;
        remove => onParsingDesignFinish.Value -= value;
    }

    public static DownloadDesignTypeEnum DownloadDesignType { get => downloadDesignType.Value; set => downloadDesignType.Value = value; }

    /// <summary>Answers the table that had the place, from a manager that has retired.</summary>
    public static IDesignTable? Add(IDesignTable table)
    {
        IDesignTable? former = known.Value.GetValueOrDefault(table.Entry.Name);
        known.Value[table.Entry.Name] = table;
        return former;
    }

    /// <summary>A table is known from the first use of its manager on.</summary>
    public static IDesignTable Find(string name) => known.Value[name];

    /// <summary>
    /// For games that stay open over midnight. It is called all the time, so it takes memory only when there is something to do.
    /// </summary>
    public static void AskForNewDay()
    {
        foreach (IDesignTable table in known.Value.Values)
        {
            if (!table.IsOfFormerDay) continue;
            // Fetching one can make others known.
            foreach (IDesignTable old in known.Value.Values.Where(static table => table.IsOfFormerDay).ToArray()) old.AskForNewDay();
            return;
        }
    }

    public static void HandOut(AllDesignsUnionContainer bundle) => onParsingDesignFinish.Value?.Invoke(bundle);
}
