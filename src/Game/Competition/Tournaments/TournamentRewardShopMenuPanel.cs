using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The prizes for reward points in a panel of their own.</summary>
public sealed class TournamentRewardShopMenuPanel : MenuPanel
{
    protected override void Start() => GameHooks.Current.ReportStep(BuriedPointEnum.InDoveShop);
}
