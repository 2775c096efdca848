namespace Orvane.Model.Records.Account;

/// <summary>The tokens that the server gives for a refresh token.</summary>
public class RefreshTokenResult : OvObject
{
    [Wire] public string access_token { get; set; } = "";
    [Wire] public string token_type { get; set; } = "";

    /// <summary>Seconds that the access token lasts.</summary>
    [Wire] public double expires_in { get; set; }
}
