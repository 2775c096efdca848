using Orvane.Game.Galaxy.Map;
using Orvane.Game.Net.Transport;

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
    private readonly Dictionary<int, PlanetDesign> planets = [];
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

    public List<StarSystemDesign> GetStarSystemDesignList() => [.. starSystems.Rows];
    public List<StarSystemLinkDesign> GetStarSystemLinkDesignList() => [.. links.Rows];

    public StarSystemDesign? GetStarSystemDesignById(int starSystemId) => starSystems.Find(starSystemId);

    /// <summary>How the player calls a star system; empty for one that nobody knows.</summary>
    public static string TitleOf(int starSystemId) => Instance.GetStarSystemDesignById(starSystemId)?.StarSystemTitle.Translate() ?? "";

    /// <summary>The link that leads from one system to the other; one that is open both ways leads back too.</summary>
    public StarSystemLinkDesign? GetStarSystemLinkDesignByNodes(int fromId, int toId) => linksByEnds.GetValueOrDefault((fromId, toId));

    public void DownloadPlanetDesigns(Action<Outcome>? handler) => Send(Request.Get("/GalaxyService/ListPlanets")
        .With("languageKey", LocalizationManager.Instance.CurrentServerLanguage)
        .With("designVersion", SettingsManager.Instance.settings.PlanetVersion), handler,
        reply => new ReplyScanner().On("Planets", xml =>
        {
            ParsePlanetDesigns(xml);
            SaveXml("Planets", xml, editorOnly: false);
        }).Scan(reply.Text));

    public void ParsePlanetDesigns(string xml)
    {
        List<PlanetDesign> all = PlanetDesignContainer.LoadFromText(xml).planets;
        planets.Clear();
        foreach (PlanetDesign planet in all) planets.TryAdd(planet.PlanetId, planet);
        StoredData.SaveDesignVersionPlayerPref("PlanetVersion", SettingsManager.Instance.settings.PlanetVersion);
        hasLoadedDesignsDict["Planets"] = true;
    }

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
