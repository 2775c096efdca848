namespace Orvane.Model.Records.Account;

/// <summary>Taking over what a newer copy of the account says.</summary>
public sealed partial class OvUser
{
    /// <summary>A new day comes with its own counters: with the date alone, yesterday's would count again.</summary>
    public void TakeUpdateDate(OvUser user)
    {
        if (user.UpdateDate.Date != UpdateDate.Date)
        {
            ServerFreeRidudivReceivedToday = user.ServerFreeRidudivReceivedToday;
            ServerDailyRewardStatus = user.ServerDailyRewardStatus;
            ServerDailyChallengeWinStreak = user.ServerDailyChallengeWinStreak;
            ServerDrawsUsedToday = user.ServerDrawsUsedToday;
            ServerTaskRerollCount = user.ServerTaskRerollCount;
            ServerDailyPVPAttacks = user.ServerDailyPVPAttacks;
            ServerTotalBattleSearches = user.ServerTotalBattleSearches;
            ServerTournamentBonusScore = user.ServerTournamentBonusScore;
            SituationOccurrencesString = user.SituationOccurrencesString;
            DailyMissionsAttemptedString = user.DailyMissionsAttemptedString;
            ActivatedPromotionsString = user.ActivatedPromotionsString;
        }
        UpdateDate = user.UpdateDate;
    }

    /// <summary>Takes over what joining a challenge has changed.</summary>
    public void MapChallengeDataFromUser(OvUser user)
    {
        ChallengeDesignId = user.ChallengeDesignId;
        LastChallengeDesignId = user.LastChallengeDesignId;
        ChallengePrizes = user.ChallengePrizes;
        TakeUpdateDate(user);
    }

    /// <summary>Takes over what collecting something on the map has changed.</summary>
    public void MapMissionDataFromUser(OvUser user)
    {
        CompletedMissionDesignIds = user.CompletedMissionDesignIds;
        CompletedMissionEventIds = user.CompletedMissionEventIds;
        TakeUpdateDate(user);
    }

    /// <summary>Takes over what spending time from the boost gauge has changed.</summary>
    public void MapBoostDataFromUser(OvUser user)
    {
        BoostAmount = user.BoostAmount;
        LastBoostDate = user.LastBoostDate;
        TakeUpdateDate(user);
    }

    /// <summary>Takes over what using a promotion has changed.</summary>
    public void MapPromotionDataFromUser(OvUser user)
    {
        ActivatedPromotionsString = user.ActivatedPromotionsString;
        TakeUpdateDate(user);
    }

    /// <summary>Takes over what a pushed message tells.</summary>
    public void MapPusherModelUpdateDataFromUser(OvUser user)
    {
        BoostEndDate = user.BoostEndDate;
        BoostAmount = user.BoostAmount;
        VipExpiryDate = user.VipExpiryDate;
        UserStatus = user.UserStatus;
        Email = user.Email;
        EmailStatus = user.EmailStatus;
        LeagueType = user.LeagueType;
        TakeUpdateDate(user);
        ServerDailyPVPAttacks = user.ServerDailyPVPAttacks;
        ServerTotalBattleSearches = user.ServerTotalBattleSearches;
    }

    /// <summary>Takes over what any other answer tells of the account. What only a login tells stays as it is.</summary>
    public void MapAllDataFromUser(OvUser user)
    {
        CopyFrom(user, nameof(GooglePlayPlayerId), nameof(NowggUserId), nameof(SteamId), nameof(UnlockedSkinKeys),
            nameof(RewardsCollectableAmount),
            nameof(TrophyGained), nameof(IsUnderAge), nameof(DrawsString), nameof(Alliance), nameof(UserSeason));
        if (user.UserSeason == null) UserSeason = new();
        else if (UserSeason == null) UserSeason = user.UserSeason;
        else UserSeason.MapFrom(user.UserSeason);
        Lookups.Current.OnUserMerged(this);
    }
}
