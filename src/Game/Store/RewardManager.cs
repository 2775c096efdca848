using Orvane.Game.Net.Account;
using Orvane.Game.SeasonPass;
using Orvane.Model.Rules;

namespace Orvane.Game.Store;

/// <summary>What the seasons and the tournament's shop give, and the requests for it.</summary>
public sealed partial class RewardManager : DesignManager<RewardManager>
{
    private readonly DesignTable<RewardDesign> table;

    public RewardManager() =>
        table = Table("RewardDesigns", RewardDesignsContainer.LoadFromText, all => all.RewardDesignsContainer,
            design => design.RewardDesignId);

    public void LoadRewardDesigns(OvsDownloadCompletionHandler? handler) => table.Load(handler);
    public void DownloadRewardDesigns(OvsDownloadCompletionHandler? handler) => table.Download(handler);
    public List<RewardDesign> GetRewardDesignList() => [.. table.Rows];

    /// <summary>A season's rewards in the order of its track.</summary>
    public List<RewardDesign> GetAllRewardDesignsForSeason(int seasonDesignId) =>
        [.. table.Rows.OnTrack(seasonDesignId)];

    /// <summary>The running season's rewards that so many points reach.</summary>
    public List<RewardDesign> GetAllRewardDesignsForPoints(int points) => SeasonManager.Instance.CurrentActiveSeasonDesign is { } season
        ? GetAllRewardDesignsForSeason(season.SeasonDesignId).FindAll(design => SeasonManager.Instance.GetPoint(design) <= points)
        : [];

    /// <summary>What the player can collect now.</summary>
    public List<RewardDesign> GetCurrentCollectableRewardDesignsForActiveSeason() =>
        GetAllRewardDesignsForPoints(SeasonManager.Instance.Points)
        .FindAll(static design =>
            !design.HasClaimed && (design.RewardType == RewardType.BattlePassStandard || SeasonManager.Instance.HasPremiumPass));

    /// <summary>Collects or buys a reward. Brings whether items, crew and rooms are to be drawn anew.</summary>
    public void PurchaseRewardDesign(RewardDesign design, Action<Outcome<(bool HasItems, bool HasCrew, bool HasRooms)>>? endAction) =>
        Send(Request.Post("/RewardService/BuyReward2").With("rewardDesignId", design.RewardDesignId).Signed("clientDateTime key"),
            endAction, static reply =>
            {
                reply.Each<OvUser>(static user =>
                {
                    OvUser own = UserManager.Instance.user;
                    own.UsedRewardPoints = user.UsedRewardPoints;
                    own.TournamentRewardPoints = user.TournamentRewardPoints;
                    own.PurchaseRewardPoints = user.PurchaseRewardPoints;
                    own.UserStatus = user.UserStatus;
                    own.Credits = user.Credits;
                });
                Grants grants = new();
                grants.Take(reply);
                return (grants.HasItems, grants.HasCrew, grants.HasRooms);
            });
}
