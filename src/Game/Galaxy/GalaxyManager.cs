namespace Orvane.Game.Galaxy;

/// <summary>
/// The galaxy: its star systems, the links between them, what the player has explored, and the markers that stand and
/// travel there.
/// </summary>
public sealed partial class GalaxyManager : DesignManager<GalaxyManager>
{
    private readonly List<StarSystemDesign> starSystemDesignList = [];
    private readonly List<StarSystemLinkDesign> starSystemLinkDesignList = [];

    public OvGalaxyMap galaxyMap { get; private set; } = new();

    public List<StarSystemDesign> GetStarSystemDesignList() => [.. starSystemDesignList];
    public List<StarSystemLinkDesign> GetStarSystemLinkDesignList() => [.. starSystemLinkDesignList];

    public StarSystemDesign? GetStarSystemDesignById(int starSystemId) =>
        starSystemDesignList.Find(design => design.StarSystemId == starSystemId);

    /// <summary>The link that leads from one system to the other; one that is open both ways leads back too.</summary>
    public StarSystemLinkDesign? GetStarSystemLinkDesignByNodes(int fromId, int toId) =>
        starSystemLinkDesignList.Find(link => (link.FromStarSystemId == fromId && link.ToStarSystemId == toId)
            || (link.IsTwoWay && link.FromStarSystemId == toId && link.ToStarSystemId == fromId));

    /// <summary>Seconds for the fastest way; -1 when there is none.</summary>
    public double GetTravelTimeFromToStarSystem(int fromStarId, int toStarId) => Pending.Noted(-1.0);

    /// <summary>Forgets the map with its markers. What the player has explored stays.</summary>
    public void ClearAllData() => galaxyMap = new();

    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();

    public void LoadStarSystemDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadStarSystemDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadStarSystemLinkDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadStarSystemLinkDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadMarkerGeneratorDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadMarkerGeneratorDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
}
