using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.SeasonPass;

/// <summary>The seasons, each with a track of rewards, and how far the player is on the running one.</summary>
public sealed partial class SeasonManager : DesignManager<SeasonManager>
{
    private const string USER_BATTLE_PASS_POINT_KEY = "BattlePassPoint";

    private readonly DesignTable<SeasonDesign> table;

    public SeasonManager() =>
        table = Table("SeasonDesigns", SeasonDesignContainer.LoadFromText, all => all.SeasonDesignsContainer,
            design => design.SeasonDesignId);

    /// <summary>A developer plays this season, whenever it is.</summary>
    public int SeasonDesignIdOverride { get; set; }

    /// <summary>A season runs, and the player may take part: with a ship that is large enough.</summary>
    public bool IsOpenToPlayer =>
        My.Place.Standing.HasCareer && CurrentActiveSeasonDesign != null
        && My.ShipLevel >= Constant.MinShipLevelForSeason;

    public SeasonDesign? CurrentActiveSeasonDesign =>
        table.Find(SeasonDesignIdOverride) ?? table.Rows.Active(My.Now);

    public SeasonDesign? NextSeasonDesign
    {
        get
        {
            DateTime now = My.Now;
            return table.Rows.Where(season => season.FromDate > now && season.EndDate > now).MinBy(season => season.FromDate);
        }
    }

    /// <summary>The player's season points. What they had in another season counts no more, also before the server has said so.</summary>
    public int Points => Page is { } page && page.SeasonDesignId == CurrentActiveSeasonDesign?.SeasonDesignId ? page.Points : 0;

    /// <summary>The next reward has been bought, and its points are still to come.</summary>
    public bool IsRushing => Errand.IsAbout(CurrentActiveSeasonDesign);

    public bool HasPremiumPass => Page is { IsVIP: true };

    public int CompletedDailyTasksInCurrentSeason => DailyTasks.Count(static task => task.Collected);

    /// <summary>Today's tasks, those that have taken another one's place at the end.</summary>
    public IEnumerable<OvTask> DailyTasks => TasksOf(TaskCategory.BattlePassDaily).Concat(TasksOf(TaskCategory.BattlePassDailyReroll));

    /// <summary>The tasks that stay until the season's end, in the order in which they begin.</summary>
    public IEnumerable<OvTask> LongTasks => TasksOf(TaskCategory.BattlePassSeason).OrderBy(static task => task.TaskDesign!.AvailableFrom);

    private static UserSeason? Page => My.User.UserSeason;

    /// <summary>The setting with the points that the player has seen on the track. Others may play on the same device.</summary>
    private static string SeenPoints => $"{USER_BATTLE_PASS_POINT_KEY} {My.User.Id}";

    public List<SeasonDesign> GetSeasonDesigns() => [.. table.Rows];
    public SeasonDesign? GetSeasonDesignById(int seasonDesignId) => table.Find(seasonDesignId);

    /// <summary>How many season points a reward needs.</summary>
    public int GetPoint(RewardDesign? rewardDesign) => rewardDesign?.SeasonPoints ?? 0;

    /// <summary>Null at the end of the track.</summary>
    public RewardDesign? GetNextUnlockSeasonReward(out int remainPoint)
    {
        int points = Points;
        RewardDesign? next = CurrentActiveSeasonDesign is { } season
            ? RewardManager.Instance.GetAllRewardDesignsForSeason(season.SeasonDesignId).Find(reward => reward.SeasonPoints > points)
            : null;
        remainPoint = next == null ? 0 : next.SeasonPoints - points;
        return next;
    }

    /// <summary>
    /// The points that the player has seen on the track. In a new season and on a new device there are none; those that they have
    /// when this is first asked count from the next time on.
    /// </summary>
    public int GetLastCachedUserPoint()
    {
        int seen = Stage.Platform.Prefs.GetInt(SeenPoints, -1);
        if (seen >= 0 && seen <= Points) return seen;
        CacheLatestUserPoint();
        return 0;
    }

    /// <summary>Notes how many points the player has seen.</summary>
    public void CacheLatestUserPoint()
    {
        Stage.Platform.Prefs.Set(SeenPoints, Points);
        PlayerPrefsHelper.Save();
    }

    /// <summary>Shows the points that a battle has brought, if there are any, over the scene in which it has ended.</summary>
    public void ShowNewPoints()
    {
        if (GameController.CurrentUIManager?.BattlePassProgressUpdate() != true && HasNewRewardUnlocked())
            BPProgressTimelineUpdateController.Open();
    }

    /// <summary>The player has won points since they last saw the track, and had reached one of its rewards then.</summary>
    public bool HasNewRewardUnlocked() => GetLastCachedUserPoint() is var seen && seen < Points
        && RewardManager.Instance.GetAllRewardDesignsForPoints(seen).Count > 0;

    /// <summary>Buys the points that are missing to the next reward.</summary>
    public void RushToNextTier(Action<Outcome>? endAction) =>
        Send(Request.Post("/SeasonService/RushToNextTier").About(CurrentActiveSeasonDesign).Authorized(), endAction);

    private List<OvTask> TasksOf(TaskCategory category) =>
        CurrentActiveSeasonDesign is { } season ? TaskManager.Instance.GetSeasonTaskByTaskCategory(season.SeasonDesignId, category) : [];
}
