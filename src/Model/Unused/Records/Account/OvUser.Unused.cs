/*
 * Copies chosen groups of fields from another OvUser onto this one, so that a partial update
 * leaves the other fields alone. Each of the three methods also takes over UpdateDate, so after
 * any of them this user bears the source's date though only one group was refreshed.
 */
namespace Orvane.Model.Records.Account;

public sealed partial class OvUser
{
    public void MapChallengeDataFromUser(OvUser user) => (ChallengeDesignId, LastChallengeDesignId, UpdateDate) =
        (user.ChallengeDesignId, user.LastChallengeDesignId, user.UpdateDate);

    public void MapPromotionDataFromUser(OvUser user) =>
        (ActivatedPromotionsString, UpdateDate) = (user.ActivatedPromotionsString, user.UpdateDate);

    public void MapPusherModelUpdateDataFromUser(OvUser user)
    {
        (BoostEndDate, BoostAmount, VipExpiryDate) = (user.BoostEndDate, user.BoostAmount, user.VipExpiryDate);
        (UserStatus, LeagueType, UpdateDate) = (user.UserStatus, user.LeagueType, user.UpdateDate);
        (Email, EmailStatus) = (user.Email, user.EmailStatus);
        (ServerDailyPVPAttacks, ServerTotalBattleSearches) = (user.ServerDailyPVPAttacks, user.ServerTotalBattleSearches);
    }
}
