namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>How a payment channel knows the player. Whatever it leaves out is empty.</summary>
public sealed class SDKLogin(IReadOnlyDictionary<string, string> dict)
{
    /// <summary>Told by name or number.</summary>
    public ExternalAccountType accountType { get; } =
        Enum.TryParse(dict.GetValueOrDefault("loginMethod"), out ExternalAccountType type) && Enum.IsDefined(type)
            ? type : ExternalAccountType.Normal;

    public string openId { get; } = dict.GetValueOrDefault("openid", "");
    public string openKey { get; } = dict.GetValueOrDefault("openkey", "");
    public string openToken { get; } = dict.GetValueOrDefault("token", "");
    public string channelAid { get; } = dict.GetValueOrDefault("channel_aid", "");
    public string pf { get; } = dict.GetValueOrDefault("pf", "");
    public string pfkey { get; } = dict.GetValueOrDefault("pfkey", "");
    public string payToken { get; } = dict.GetValueOrDefault("pay_token", "");
}
