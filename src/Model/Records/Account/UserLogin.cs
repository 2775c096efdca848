namespace Orvane.Model.Records.Account;

/// <summary>What a login answers.</summary>
public sealed class UserLogin : OvObject
{
    /// <summary>Goes along with every request that changes something.</summary>
    [Wire] public string accessToken { get; set; } = "";

    [Wire] public int UserId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime PreviousLastLoginDate { get; set; }
}
