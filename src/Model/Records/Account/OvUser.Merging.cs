namespace Orvane.Model.Records.Account;

/// <summary>Taking over what a newer copy of the account says.</summary>
public sealed partial class OvUser
{
    /// <summary>Takes over what an answer tells of the account. What only a login tells stays as it is.</summary>
    public void MapAllDataFromUser(OvUser user)
    {
        CopyFrom(user, nameof(GooglePlayPlayerId), nameof(NowggUserId), nameof(SteamId), nameof(UnlockedSkinKeys),
            nameof(TrophyGained), nameof(IsUnderAge), nameof(Alliance), nameof(UserSeason));
        if (user.UserSeason == null) UserSeason = new();
        else if (UserSeason == null) UserSeason = user.UserSeason;
        else UserSeason.MapFrom(user.UserSeason);
        Lookups.Current.OnUserMerged(this);
    }
}
