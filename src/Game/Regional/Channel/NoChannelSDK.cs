namespace Orvane.Game.Regional.Channel;

/// <summary>For a game that came to its player by no channel.</summary>
public sealed class NoChannelSDK : BaseChannelSDK
{
    public override bool Login(Action<bool, string?>? loginCallBack) => false;
}
