namespace Orvane.Game.Regional.Channel;

/// <summary>The channel of a build that came to its player without one. The device's key signs in.</summary>
public sealed class NoChannelSDK : BaseChannelSDK
{
    public override bool Login(Action<bool, string?>? loginCallBack) => false;
}
