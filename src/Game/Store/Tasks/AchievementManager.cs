using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Net.Transport.Requests;

namespace Orvane.Game.Store.Tasks;

/// <summary>The goals that lead through the game, each a chain of steps, and how far the player is with them.</summary>
public sealed partial class AchievementManager : DesignManager<AchievementManager>
{
    private static readonly PerRun<bool> downloaded = new();
    private readonly DesignTable<AchievementDesign> table;

    /// <summary>Told when the player's achievements have changed.</summary>
    public Action? OnAchievementUpdate;

    public AchievementManager() => table = Table("AchievementDesigns", AchievementDesignContainer.LoadFromText,
        all => all.AchievementDesignContainer, design => design.AchievementDesignId);

    /// <summary>The player's achievements are known.</summary>
    public static bool achievementsDownloaded { get => downloaded.Value; set => downloaded.Value = value; }

    public void LoadAchievementDesigns(OvsDownloadCompletionHandler? handler) => table.Load(handler);
    public void DownloadAchievementDesigns(OvsDownloadCompletionHandler? handler) => table.Download(handler);
    public List<AchievementDesign> GetAchievementDesignList() => [.. table.Rows];
    public AchievementDesign? GetAchievementDesignById(int achievementDesignId) => table.Find(achievementDesignId);

    /// <summary>Of each chain the first step that isn't collected, or the last one.</summary>
    public List<AchievementDesign> GetLowestAchievementDesigns() => Pending.Noted<List<AchievementDesign>>([]);

    public void DownloadAchievements(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Get("/AchievementService/ListAchievementsOfAUser").Timed().Authorised(), handler,
            reply => reply.Each("Achievements", ParseAchievements));

    /// <summary>Takes the player's achievements. What was collected here stays collected, whatever an older list says.</summary>
    public void ParseAchievements(string xml) => Pending.Note();

    public List<OvAchievement> GetAchievementList() => Pending.Noted<List<OvAchievement>>([]);
    public OvAchievement? GetAchievementById(int achievementId) => Pending.Noted<OvAchievement?>(null);
    public OvAchievement? GetAchievementWithAchievementDesignId(int achievementDesignId) => Pending.Noted<OvAchievement?>(null);

    /// <summary>What the player can work on, in the order in which it is shown.</summary>
    public List<OvAchievement> GetAvailableAchievableAchievements() => Pending.Noted<List<OvAchievement>>([]);

    /// <summary>The next one that can show the player the way.</summary>
    public OvAchievement? GetNextGuidedAchievement() => Pending.Noted<OvAchievement?>(null);

    public int GetNumberOfCollectableAchievements() => Pending.Noted(0);

    /// <summary>Asks the server about the achievements that are not as they should be. The handler hears of the first answer.</summary>
    public void CheckSync(OvsTypedActionCompletionHandler<AchievementSyncAction>? handler)
    {
        Pending.Note();
        handler?.Invoke(new(0, new(Pending.Failure)));
    }

    /// <summary>Gives the player the reward of a step.</summary>
    public void CollectAchievements(string achievementKey, Action<Outcome>? endAction) => Pending.Fail(endAction);
}
