namespace Orvane.Model.Records.Account;

/// <summary>Taking over what a newer copy of the account says.</summary>
public sealed partial class OvUser
{
    /// <summary>After joining a challenge.</summary>
    public void MapChallengeDataFromUser(OvUser user) =>
        (ChallengeDesignId, LastChallengeDesignId, UpdateDate) = (user.ChallengeDesignId, user.LastChallengeDesignId, user.UpdateDate);

    /// <summary>After spending time out of the boost gauge.</summary>
    public void MapBoostDataFromUser(OvUser user) => (BoostAmount, LastBoostDate, UpdateDate) = (user.BoostAmount, user.LastBoostDate, user.UpdateDate);

    /// <summary>After using a promotion.</summary>
    public void MapPromotionDataFromUser(OvUser user) => (ActivatedPromotionsString, UpdateDate) = (user.ActivatedPromotionsString, user.UpdateDate);

    /// <summary>After a pushed message.</summary>
    public void MapPusherModelUpdateDataFromUser(OvUser user)
    {
        (BoostEndDate, BoostAmount, VipExpiryDate, UserStatus) = (user.BoostEndDate, user.BoostAmount, user.VipExpiryDate, user.UserStatus);
        (Email, EmailStatus, LeagueType, UpdateDate) = (user.Email, user.EmailStatus, user.LeagueType, user.UpdateDate);
        (DailyPVPAttacks, TotalBattleSearches) = (user.DailyPVPAttacks, user.TotalBattleSearches);
    }

    /// <summary>After any other answer that carries the account. What only a login tells stays as it is.</summary>
    public void MapAllDataFromUser(OvUser user)
    {
        CopyFrom(user, nameof(GooglePlayPlayerId), nameof(NowggUserId), nameof(SteamId), nameof(UnlockedSkinKeys), nameof(RewardsCollectableAmount),
            nameof(TrophyGained), nameof(IsUnderAge), nameof(DrawsString), nameof(Alliance), nameof(UserSeason));
        if (user.UserSeason == null) UserSeason = new();
        else if (UserSeason == null) UserSeason = user.UserSeason;
        else UserSeason.MapFromClient(user.UserSeason);
        Lookups.Current.OnUserMerged(this);
    }
}
