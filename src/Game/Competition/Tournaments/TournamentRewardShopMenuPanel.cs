using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The prizes for reward points in a panel of their own.</summary>
public sealed class TournamentRewardShopMenuPanel : MenuPanel
{
    private const int Visit = 21;

    protected override void Start() => BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(Visit);
}
