using Orvane.Model.Rules;

namespace Orvane.Game.Home.Rooms.Research;

/// <summary>All that can be researched, and what the player has researched.</summary>
public sealed partial class ResearchManager : DesignManager<ResearchManager>
{
    private readonly DesignTable<ResearchDesign> designs;

    /// <summary>The player's researches, in the order in which they became known.</summary>
    private readonly OrderedDictionary<int, OvResearch> researchDict = [];

    public ResearchManager() =>
        designs = Table("ResearchDesigns", ReadInOrder, all => all.ResearchDesignContainer, design => design.ResearchDesignId);

    public List<ResearchDesign> GetResearchDesigns() => [.. designs.Rows];
    public ResearchDesign? GetResearchDesignById(int researchDesignId) => designs.Find(researchDesignId);

    /// <summary>Sorts the list that it is given.</summary>
    public ResearchDesign? GetFirstResearchDesignInTree(List<ResearchDesign> designs) => SortById(designs).FirstOrDefault();

    /// <summary>Sorts the list that it is given.</summary>
    public ResearchDesign? GetLastResearchDesignInTree(List<ResearchDesign> designs) => SortById(designs).LastOrDefault();

    /// <summary>Whether anything can be started in a laboratory of that level.</summary>
    public bool HasAvailableResearch(int currentLabLevel)
    {
        foreach (ResearchDesign design in designs.Rows)
            if (AvailableForResearch(design, currentLabLevel)) return true;
        return false;
    }

    public bool AvailableForResearch(ResearchDesign researchDesign, int currentLabLevel) =>
        researchDict.Values.CanBegin(researchDesign, currentLabLevel, My.Place.Facilities.ResearchesForFleet);

    public IReadOnlyList<OvResearch> GetAllResearches() => researchDict.Values;

    public OvResearch? GetResearch(int researchDesignId) => researchDict.Values.Of(researchDesignId);

    /// <summary>What the laboratory works on; if asked for, else the first that isn't completed.</summary>
    public OvResearch? GetCurrentResearch(bool getFirstResearchIfNull) =>
        researchDict.Values.UnderWay() ?? (getFirstResearchIfNull
            ? researchDict.Values.FirstOrDefault(research => research.ResearchState != ResearchState.Completed) : null);

    public bool HasCompletedResearch(int researchDesignId) => GetResearch(researchDesignId)?.ResearchState == ResearchState.Completed;

    public int GetTotalCompletedResearch() => researchDict.Values.Count(research => research.ResearchState == ResearchState.Completed);

    public OvResearch? GetHighestCompletedResearchOfType(ResearchDesignType type) => researchDict.Values.HighestOfType(type);

    /// <summary>How many rooms may be under construction at once.</summary>
    public int GetMaxConstructionLimit() => researchDict.Values.ConstructionLimit(My.Place.Facilities.ResearchesForFleet);

    /// <summary>What research adds to the stores: a factor in percent, and an amount.</summary>
    public void GetStorageResearchBonuses(out int bonusModifier, out int bonusIncrease) =>
        (bonusModifier, bonusIncrease) = researchDict.Values.StorageBonuses();

    private static ResearchDesignContainer ReadInOrder(string xml)
    {
        ResearchDesignContainer table = ResearchDesignContainer.LoadFromText(xml);
        ResearchDesign[] sorted = [.. table.Records.OrderBy(design => design.ResearchDesignType).ThenBy(design => design.RequiredLabLevel)];
        table.Records.Clear();
        table.Records.AddRange(sorted);
        return table;
    }

    private static List<ResearchDesign> SortById(List<ResearchDesign> designs)
    {
        designs.Sort((one, other) => one.ResearchDesignId.CompareTo(other.ResearchDesignId));
        return designs;
    }
}
