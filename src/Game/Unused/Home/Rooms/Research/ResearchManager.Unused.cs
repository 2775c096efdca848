/*
 * Answers questions about researches and feeds the tables behind them. Design queries search the
 * rows of designs, and research queries filter researchDict by state, type or root id. The design
 * methods hand their work to the designs table, while ParseResearch also puts its result into
 * researchDict, where the later queries find it.
 */
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Rooms.Research;

public sealed partial class ResearchManager
{
    /// <summary>The step that follows a design.</summary>
    public ResearchDesign? GetNextResearchDesign(int researchDesignId) =>
        designs.Rows.Find(design => design.RequiredResearchDesignId == researchDesignId);

    /// <summary>
    /// Takes the first match in the dictionary's own order, with no sorting by id or level; null
    /// when all are completed.
    /// </summary>
    public OvResearch? GetFirstUncompletedResearch() =>
        researchDict.Values.FirstOrDefault(research => research.ResearchState != ResearchState.Completed);

    /// <summary>
    /// A research without a design is left out, because null equals no type.
    /// </summary>
    public List<OvResearch> GetAllCompletedResearchOfType(ResearchDesignType type) =>
        [.. researchDict.Values.Where(research =>
            research.ResearchState == ResearchState.Completed && research.ResearchDesign?.ResearchDesignType == type)];

    public OvResearch? GetHighestCompletedResearchOfSameRootDesignId(int rootResearchDesignId) =>
        researchDict.Values.HighestOfRoot(rootResearchDesignId);

    public void LoadResearchDesigns(Action<Outcome>? del) => designs.Load(del);
    public void DownloadResearchDesigns(Action<Outcome>? del) => designs.Download(del);
    public void ParseResearchDesigns(string xml) => designs.Parse(xml);
    public void ParseResearchDesign(string xml) => designs.ParseRow(xml);

    public OvResearch? ParseResearch(string xml)
    {
        OvResearch? research = OvObject.Deserialize<OvResearch>(xml);
        // A text that yields no research leaves the dictionary as it was, and the caller gets
        // null.
        if (research != null) AddObjectToResearchDict(research);
        return research;
    }

    public void ParseResearches(string xml) => GameHooks.Current.Keep(xml);
}
