using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Users;

/// <summary>A player's account on an outside platform. The answer to a login is <see cref="Model.Records.Account.UserLogin"/>.</summary>
public sealed class UserLogin : OvObject
{
    [Wire] public int UserLoginId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire(Strict = true)] public PlatformType PlatformType { get; set; }
    [Wire] public string PlatformUserId { get; set; } = "";
    [Wire] public string PlatformUsername { get; set; } = "";
    [Wire] public string PlatformToken { get; set; } = "";
    [Wire] public string PlatformRefreshToken { get; set; } = "";
    [Wire(Date = DateForm.Sortable)] public DateTime PlatformTokenExpiryDate { get; set; } = new(2000, 1, 1);
}
