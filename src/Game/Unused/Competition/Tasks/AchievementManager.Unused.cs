namespace Orvane.Game.Competition.Tasks;

public sealed partial class AchievementManager
{
    public void LoadAchievementDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadAchievementDesigns(Action<Outcome>? handler) => table.Download(handler);
    public OvAchievement? GetAchievementById(int achievementId) => achievementDict.GetValueOrDefault(achievementId);

    /// <summary>The first known step of each chain that isn't collected, or its last one. What is collected comes last.</summary>
    public List<OvAchievement> GetActiveAchievements() => [.. achievementDict.Values.OrderBy(static own => own.AchievementDesignId)
        .GroupBy(static own => own.AchievementDesign?.RootAchievementDesignId)
        .Select(static chain => chain.FirstOrDefault(static own => !own.Collected) ?? chain.Last())
        .OrderBy(static own => own.Collected).ThenBy(static own => own.AchievementDesign?.OrderIndex)];

    public void ParseAchievements(string xml)
    {
        GameHooks.Current.Keep(xml);
        OnAchievementUpdate?.Invoke();
    }
}
