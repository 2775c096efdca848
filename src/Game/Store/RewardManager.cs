using Orvane.Game.Net.Account;
using Orvane.Game.SeasonPass;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Store;

/// <summary>What the seasons and the tournament's shop give, and the requests for it.</summary>
public sealed partial class RewardManager : DesignManager<RewardManager>
{
    private readonly DesignTable<RewardDesign> table;

    public RewardManager() =>
        table = Table("RewardDesigns", RewardDesignsContainer.LoadFromText, all => all.RewardDesignsContainer,
            design => design.RewardDesignId);

    protected override string ServiceName => nameof(UserManager);

    public List<RewardDesign> GetRewardDesignList() => [.. table.Rows];

    /// <summary>A season's rewards in the order of its track.</summary>
    public List<RewardDesign> GetAllRewardDesignsForSeason(int seasonDesignId) =>
        [.. table.Rows.OnTrack(seasonDesignId)];

    /// <summary>The running season's rewards that so many points reach.</summary>
    public List<RewardDesign> GetAllRewardDesignsForPoints(int points) => SeasonManager.Instance.CurrentActiveSeasonDesign is { } season
        ? GetAllRewardDesignsForSeason(season.SeasonDesignId).FindAll(design => SeasonManager.Instance.GetPoint(design) <= points)
        : [];

    public int CountCollectableRewards()
    {
        if (SeasonManager.Instance is not { CurrentActiveSeasonDesign: { } season, Points: var points, HasPremiumPass: var isPremium })
            return 0;
        int count = 0;
        foreach (RewardDesign reward in table.Rows)
            if (CanCollect(reward, season, points, isPremium)) count++;
        return count;
    }

    private static bool CanCollect(RewardDesign reward, SeasonDesign season, int points, bool isPremium) =>
        reward.IsOnTrack(season.SeasonDesignId) && reward.SeasonPoints <= points && !reward.HasClaimed
        && (isPremium || reward.RewardType == RewardType.BattlePassStandard);

    /// <summary>Collects or buys a reward. Brings whether items, crew and rooms are to be drawn anew.</summary>
    public void PurchaseRewardDesign(RewardDesign design, Action<Outcome<(bool HasItems, bool HasCrew, bool HasRooms)>>? endAction) =>
        Send(Request.Post("/RewardService/BuyReward2").With("rewardDesignId", design.RewardDesignId).About(design)
            .Signed("clientDateTime key"),
            endAction, static reply =>
                (reply.Find<OvMainItem>() != null, reply.Find<OvMainCharacter>() != null, reply.Find<OvMainRoom>() != null),
            "RewardManager:BuyReward");

    /// <summary>The ridudiv that float by; so many a day.</summary>
    public void AddRiduDiv(int quantity, Action<Outcome>? endAction = null) =>
        Send(Request.Post("/UserService/AddRidudiv2").With("quantity", quantity).Signed(), endAction);

    public void CollectDailyReward(DailyRewardStatus dailyRewardStatus, int argument,
        Action<Outcome<CollectDailyRewardResponse>>? endAction) =>
        Send(Request.Post("/UserService/CollectDailyReward2").With("dailyRewardStatus", dailyRewardStatus).With("argument", argument)
            .About(dailyRewardStatus).Authorized(), endAction, static reply =>
            {
                CollectDailyRewardResponse response = new() { Character = reply.Find<OvMainCharacter>() };
                response.Items.AddRange(reply.All<OvMainItem>());
                return response;
            });

    /// <summary>What the code brings comes into the inbox.</summary>
    public void RedeemCode(string code, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RedeemCode").With("code", code.ToUpperInvariant()).Signed("clientDateTime code accessToken key"),
            endAction ?? AlertController.ShowFailure);
}
