/*
 * Loads and parses the achievement designs through a table, and works out the chains that their
 * parent and root ids form. The player's own achievements are read from achievementDict, while
 * their texts go to GameHooks.Current.Keep.
 */
namespace Orvane.Game.Competition.Tasks;

public sealed partial class AchievementManager
{
    public void LoadAchievementDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadAchievementDesigns(Action<Outcome>? handler) => table.Download(handler);
    public void ParseAchievementDesigns(string xml) => table.Parse(xml);
    public void ParseAchievementDesign(string xml) => table.ParseRow(xml);
    /// <summary>
    /// Null for an id that achievementDict doesn't hold.
    /// </summary>
    public OvAchievement? GetAchievementById(int achievementId) => achievementDict.GetValueOrDefault(achievementId);

    /// <summary>The first step of each chain.</summary>
    public List<AchievementDesign> GetRootAchievementDesigns() =>
        table.Rows.FindAll(static design => design.ParentAchievementDesignId == 0);

    /// <summary>
    /// If several designs name the same parent, the smallest id wins: of 9 and 7, it returns 7. The
    /// last step of a chain gives null, and a parent id of 0 gives the root with the smallest id.
    /// </summary>
    public AchievementDesign? GetNextAchievementDesign(int parentDesignId) => table.Rows
        .Where(design => design.ParentAchievementDesignId == parentDesignId).MinBy(static design => design.AchievementDesignId);

    /// <summary>Those that can show the way come first, if asked for.</summary>
    public static List<AchievementDesign> SortAchievementDesignsByOrderIndex(IEnumerable<AchievementDesign> designs,
        bool sortByGuideType) =>
        [.. designs.OrderBy(design => sortByGuideType && design.GuideType == GuideType.None).ThenBy(static design => design.OrderIndex)];

    /// <summary>The first known step of each chain that isn't collected, or its last one. What is collected comes last.</summary>
    public List<OvAchievement> GetActiveAchievements() => [.. achievementDict.Values.OrderBy(static own => own.AchievementDesignId)
        .GroupBy(static own => own.AchievementDesign?.RootAchievementDesignId)
        .Select(static chain => chain.FirstOrDefault(static own => !own.Collected) ?? chain.Last())
        .OrderBy(static own => own.Collected).ThenBy(static own => own.AchievementDesign?.OrderIndex)];

    public void ParseAchievements(string xml)
    {
        // The text is handed over before the event is raised, so listeners run after Keep has had
        // it.
        GameHooks.Current.Keep(xml);
        OnAchievementUpdate?.Invoke();
    }

    /// <summary>
    /// Raises no OnAchievementUpdate, unlike ParseAchievements.
    /// </summary>
    public void ParseAchievement(string xml) => GameHooks.Current.Keep(xml);
}
