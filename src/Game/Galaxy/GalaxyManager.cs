using Orvane.Game.Galaxy.Map;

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
    private readonly Dictionary<(int From, int To), StarSystemLinkDesign> linksByEnds = [];

    public GalaxyManager()
    {
        starSystems = Table("StarSystems", StarSystemDesignContainer.LoadFromText, all => all.StarSystemDesignContainer,
            design => design.StarSystemId);
        links = Table("StarSystemLinks", StarSystemLinkDesignContainer.LoadFromText, all => all.StarSystemLinkDesignContainer,
            design => design.StarSystemLinkId);
        markerGenerators = Table("MarkerGeneratorDesigns", MarkerGeneratorDesignContainer.LoadFromText,
            all => all.MarkerGeneratorDesignContainer, design => design.StarSystemMarkerGeneratorId);
        starSystems.Changed = ClearCacheResources;
        links.Changed = () =>
        {
            IndexLinks();
            ClearCacheResources();
        };
        markerGenerators.Changed = StampGenerators;
    }

    public OvGalaxyMap galaxyMap { get; private set; } = new();

    /// <summary>What explorers have brought aboard while the player had no eye for it. It is told on the map, also after a fight.</summary>
    internal Queue<OvResourceGroup[]> UntoldFinds { get; } = [];

    public List<StarSystemDesign> GetStarSystemDesignList() => [.. starSystems.Rows];
    public List<StarSystemLinkDesign> GetStarSystemLinkDesignList() => [.. links.Rows];

    public StarSystemDesign? GetStarSystemDesignById(int starSystemId) => starSystems.Find(starSystemId);

    /// <summary>How the player calls a star system; empty for one that nobody knows.</summary>
    public static string TitleOf(int starSystemId) => Instance.GetStarSystemDesignById(starSystemId)?.StarSystemTitle ?? "";

    /// <summary>The link that leads from one system to the other; one that is open both ways leads back too.</summary>
    public StarSystemLinkDesign? GetStarSystemLinkDesignByNodes(int fromId, int toId) => linksByEnds.GetValueOrDefault((fromId, toId));

    private void IndexLinks()
    {
        linksByEnds.Clear();
        foreach (StarSystemLinkDesign link in links.Rows)
        {
            linksByEnds.TryAdd((link.FromStarSystemId, link.ToStarSystemId), link);
            if (link.IsTwoWay) linksByEnds.TryAdd((link.ToStarSystemId, link.FromStarSystemId), link);
        }
    }
}
