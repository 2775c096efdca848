namespace Orvane.Model.Records.Account;

/// <summary>What a login answers.</summary>
public sealed class UserLogin : OvObject
{
    /// <summary>Goes along with every request that changes something.</summary>
    [Wire] public string accessToken { get; set; } = "";

    [Wire] public int UserId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime PreviousLastLoginDate { get; set; }

    /// <summary>Spares the device the password next time; null where it keeps the one it has.</summary>
    [Wire] public string? refreshToken { get; set; }

    /// <summary>Entries of what the player got for coming; null for nothing new.</summary>
    [Wire] public string? RewardString { get; set; }

    /// <summary>The player's id on the regional channel.</summary>
    [Wire] public string? PlatformUserId { get; set; }
}
