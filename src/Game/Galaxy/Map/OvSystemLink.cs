namespace Orvane.Game.Galaxy.Map;

/// <summary>A way between two star systems. One that is open both ways is the same from either side.</summary>
public sealed class OvSystemLink(StarSystemLinkDesign starSystemLinkDesign)
{
    public StarSystemLinkDesign starSystemLinkDesign { get; } = starSystemLinkDesign;

    public int Id => starSystemLinkDesign.StarSystemLinkId;
    public int FromStarSystemNode => starSystemLinkDesign.FromStarSystemId;
    public int ToStarSystemNode => starSystemLinkDesign.ToStarSystemId;
    public bool IsTwoWay => starSystemLinkDesign.IsTwoWay;

    /// <summary>The system at that end is explored.</summary>
    public bool CanTravelFrom => IsExplored(FromStarSystemNode);

    public bool CanTravelTo => IsExplored(ToStarSystemNode);
    public bool CanTravel => CanTravelFrom || CanTravelTo;

    private static bool IsExplored(int starSystemId) => GalaxyManager.Instance.GetStarSystemExploredPercentage(starSystemId) >= 100;
}
