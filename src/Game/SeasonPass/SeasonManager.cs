using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Store;
using Orvane.Model.Rules;

namespace Orvane.Game.SeasonPass;

/// <summary>The seasons, each with a track of rewards, and how far the player is on the running one.</summary>
public sealed partial class SeasonManager : DesignManager<SeasonManager>
{
    private static readonly PerRun<int> forcedSeason = new();
    private readonly DesignTable<SeasonDesign> table;

    public SeasonManager() =>
        table = Table("SeasonDesigns", SeasonDesignContainer.LoadFromText, all => all.SeasonDesignsContainer, design => design.SeasonDesignId);

    /// <summary>A developer plays this season, whenever it is.</summary>
    public static int SeasonDesignIdOverride { get => forcedSeason.Value; set => forcedSeason.Value = value; }

    public SeasonDesign? CurrentActiveSeasonDesign => table.Find(SeasonDesignIdOverride) ?? table.Rows.Active(SharedManager.Instance.CurrentTime());

    public SeasonDesign? NextSeasonDesign
    {
        get
        {
            DateTime now = SharedManager.Instance.CurrentTime();
            return table.Rows.Where(season => season.FromDate > now && season.EndDate > now).MinBy(season => season.FromDate);
        }
    }

    public List<SeasonDesign> GetSeasonDesigns() => [.. table.Rows];
    public SeasonDesign? GetSeasonDesignById(int seasonDesignId) => table.Find(seasonDesignId);

    /// <summary>How many season points a reward needs.</summary>
    public int GetPoint(RewardDesign? rewardDesign) => Pending.Noted(0);

    /// <summary>The points that the player has seen on the track.</summary>
    public int GetLastCachedUserPoint() => Pending.Noted(0);

    /// <summary>The player has won points since they last saw the track.</summary>
    public bool HasNewPoints => CurrentActiveSeasonDesign != null && GetLastCachedUserPoint() < UserManager.Instance.user.UserSeason?.Points;

    public bool HasNewRewardUnlocked() => RewardManager.Instance.GetAllRewardDesignsForPoints(GetLastCachedUserPoint()).Count > 0;

    public void LoadSeasonDesigns(OvsDownloadCompletionHandler? handler) => table.Load(handler);
    public void DownloadSeasonDesigns(OvsDownloadCompletionHandler? handler) => table.Download(handler);
}
