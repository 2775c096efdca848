namespace Orvane.Game.Adventure.Missions;

/// <summary>Something on the map that the player can go for.</summary>
public abstract record GalaxyMapListData
{
    public virtual int StarSystemId => 0;
    public virtual int SystemMarkerId => 0;
    public abstract string Title { get; }

    protected static string Unknown(string kind) => "Unknown {0}".Translate(kind.Translate());
}
