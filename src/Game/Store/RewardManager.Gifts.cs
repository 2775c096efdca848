using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Store;

/// <summary>What costs the player nothing: the gift of the day, ridudiv that float by, and what a code is worth.</summary>
public sealed partial class RewardManager
{
    private static OvUser User => UserManager.Instance.user;

    /// <summary>The ridudiv that float by; so many a day.</summary>
    public void AddRiduDiv(int quantity, Action<Outcome>? endAction = null) =>
        Send(Request.Post("/UserService/AddRidudiv2").With("quantity", quantity).Signed(), endAction, reply => reply.Each<OvUser>(found =>
        {
            User.ServerFreeRidudivReceivedToday = found.ServerFreeRidudivReceivedToday;
            User.Credits = found.Credits;
            User.TakeUpdateDate(found);
        }));

    public void CollectDailyReward(DailyRewardStatus dailyRewardStatus, int argument,
        Action<Outcome<CollectDailyRewardResponse>>? endAction) =>
        Send(Request.Post("/UserService/CollectDailyReward2").With("dailyRewardStatus", dailyRewardStatus).With("argument", argument)
            .Authorised(), endAction, reply =>
            {
                Grants grants = new();
                grants.Take(reply);
                reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);
                reply.Each<OvUser>(collector =>
                {
                    User.ServerDailyRewardStatus = collector.ServerDailyRewardStatus;
                    User.UnlockedCharacterDesignIds = collector.UnlockedCharacterDesignIds;
                    User.Credits = collector.Credits;
                    User.LastVipClaimDate = collector.LastVipClaimDate;
                    User.TakeUpdateDate(collector);
                });
                CollectDailyRewardResponse response = new() { Character = grants.Member };
                response.Items.AddRange(grants.Items);
                return response;
            });

    /// <summary>What the code brings comes into the inbox.</summary>
    public void RedeemCode(string code, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RedeemCode").With("code", code.ToUpperInvariant()).Signed("clientDateTime code accessToken key"),
            endAction ?? ReloadAfter);
}
