namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>The base of the managers that own tables of the game's designs.</summary>
public abstract class DesignManager<T> : SingletonManager<T> where T : DesignManager<T>, new()
{
    /// <summary>Which tables are in memory, by their names.</summary>
    public Dictionary<string, bool> hasLoadedDesignsDict { get; } = [];

    public bool HasLoadedDesignsHelper(string designKey) => hasLoadedDesignsDict.GetValueOrDefault(designKey);

    /// <summary>Takes the manager's own tables out of a bundle that has just been read, perhaps on a worker.</summary>
    public virtual void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) { }

    protected override void OnEnable() => DataUnionManager.OnParsingDesignFinish += OnParsingDesignFromUnionContainer;

    protected override void OnDisable() => DataUnionManager.OnParsingDesignFinish -= OnParsingDesignFromUnionContainer;
}
