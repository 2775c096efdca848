using Orvane.Game.Galaxy.Map;
using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Galaxy;

/// <summary>
/// The galaxy: its star systems, the links between them, what the player has explored, and the markers that stand and
/// travel there.
/// </summary>
public sealed partial class GalaxyManager : DesignManager<GalaxyManager>
{
    private readonly DesignTable<StarSystemDesign> starSystems;
    private readonly DesignTable<StarSystemLinkDesign> links;
    private readonly DesignTable<StarSystemMarkerGenerator> markerGenerators;

    public GalaxyManager()
    {
        starSystems = Table("StarSystems", StarSystemDesignContainer.LoadFromText, all => all.StarSystemDesignContainer, design => design.StarSystemId);
        links = Table("StarSystemLinks", StarSystemLinkDesignContainer.LoadFromText, all => all.StarSystemLinkDesignContainer, design => design.StarSystemLinkId);
        markerGenerators = Table("MarkerGeneratorDesigns", MarkerGeneratorDesignContainer.LoadFromText,
            all => all.MarkerGeneratorDesignContainer, design => design.StarSystemMarkerGeneratorId);
    }

    public OvGalaxyMap galaxyMap { get; private set; } = new();

    public List<StarSystemDesign> GetStarSystemDesignList() => [.. starSystems.Rows];
    public List<StarSystemLinkDesign> GetStarSystemLinkDesignList() => [.. links.Rows];

    public StarSystemDesign? GetStarSystemDesignById(int starSystemId) => starSystems.Find(starSystemId);

    /// <summary>The link that leads from one system to the other; one that is open both ways leads back too.</summary>
    public StarSystemLinkDesign? GetStarSystemLinkDesignByNodes(int fromId, int toId) =>
        links.Rows.Find(link => (link.FromStarSystemId == fromId && link.ToStarSystemId == toId)
            || (link.IsTwoWay && link.FromStarSystemId == toId && link.ToStarSystemId == fromId));

    /// <summary>Seconds for the fastest way; -1 when there is none.</summary>
    public double GetTravelTimeFromToStarSystem(int fromStarId, int toStarId) => Pending.Noted(-1.0);

    /// <summary>Forgets the map with its markers. What the player has explored stays.</summary>
    public void ClearAllData() => galaxyMap = new();

    public void LoadStarSystemDesigns(OvsDownloadCompletionHandler? handler) => starSystems.Load(handler);
    public void DownloadStarSystemDesigns(OvsDownloadCompletionHandler? handler) => starSystems.Download(handler);
    public void LoadStarSystemLinkDesigns(OvsDownloadCompletionHandler? handler) => links.Load(handler);
    public void DownloadStarSystemLinkDesigns(OvsDownloadCompletionHandler? handler) => links.Download(handler);
    public void LoadMarkerGeneratorDesigns(OvsDownloadCompletionHandler? handler) => markerGenerators.Load(handler);
    public void DownloadMarkerGeneratorDesigns(OvsDownloadCompletionHandler? handler) => markerGenerators.Download(handler);
}
