namespace Orvane.Model.Records.Account;

/// <summary>Taking over what a newer copy of the account says.</summary>
public sealed partial class OvUser
{
    /// <summary>After joining a challenge.</summary>
    public void MapChallengeDataFromUser(OvUser user)
    {
        ChallengeDesignId = user.ChallengeDesignId;
        LastChallengeDesignId = user.LastChallengeDesignId;
        UpdateDate = user.UpdateDate;
    }

    /// <summary>After spending time out of the boost gauge.</summary>
    public void MapBoostDataFromUser(OvUser user)
    {
        BoostAmount = user.BoostAmount;
        LastBoostDate = user.LastBoostDate;
        UpdateDate = user.UpdateDate;
    }

    /// <summary>After using a promotion.</summary>
    public void MapPromotionDataFromUser(OvUser user)
    {
        ActivatedPromotionsString = user.ActivatedPromotionsString;
        UpdateDate = user.UpdateDate;
    }

    /// <summary>After a pushed message.</summary>
    public void MapPusherModelUpdateDataFromUser(OvUser user)
    {
        BoostEndDate = user.BoostEndDate;
        BoostAmount = user.BoostAmount;
        VipExpiryDate = user.VipExpiryDate;
        UserStatus = user.UserStatus;
        Email = user.Email;
        EmailStatus = user.EmailStatus;
        LeagueType = user.LeagueType;
        UpdateDate = user.UpdateDate;
        DailyPVPAttacks = user.DailyPVPAttacks;
        TotalBattleSearches = user.TotalBattleSearches;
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
