namespace Orvane.Game.Regional.Channel;

/// <summary>How a payment channel knows the player.</summary>
public sealed class SDKLogin
{
    public ExternalAccountType accountType;
    public string openId = "", openKey = "", openToken = "", channelAid = "", pf = "", pfkey = "", payToken = "";
}
