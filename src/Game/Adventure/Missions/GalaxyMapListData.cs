using Orvane.Game.Galaxy;

namespace Orvane.Game.Adventure.Missions;

/// <summary>Something on the map that the player can go for.</summary>
public abstract record GalaxyMapListData
{
    public virtual int StarSystemId => 0;
    public virtual int SystemMarkerId => 0;
    public abstract string Title { get; }

    /// <summary>The place, as the player knows it.</summary>
    public virtual string Place => GalaxyManager.TitleOf(StarSystemId);

    /// <summary>In seconds, from the star where the ship is or arrives next.</summary>
    public double TravelTime => GalaxyManager.Instance.GetTravelTimeFromToStarSystem(My.Ship.NearestStarSystemId, StarSystemId);

    /// <summary>The player knows enough of the place.</summary>
    public virtual bool IsKnown => GalaxyManager.Instance.GetStarSystemExploredPercentage(StarSystemId) >= 100;

    /// <summary>Today's.</summary>
    public virtual int Attempts => 0;

    protected static string Unknown(string kind) => "Unknown {0}".Translate(kind.Translate());
}
