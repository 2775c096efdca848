namespace Orvane.Model.Records.Account;

/// <summary>The tokens that the server gives for an authorization code.</summary>
public sealed class AuthorizationCodeResult : RefreshTokenResult
{
    [Wire] public string refresh_token { get; set; } = "";
}
