namespace Orvane.Model.Shared.Apis;

public abstract class BaseRequestApi : BaseApi
{
    /// <summary>Who asks: the token that the login gave.</summary>
    public Guid AccessToken { get; set; }
}
