using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.League;

/// <summary>The star diamonds and electric arcs that the player has, and the ways to more of them.</summary>
public sealed class LeagueCurrencies : Component
{
    private Text starDrillText = null!, electricArcText = null!;

    public void OnAddStarDrillButtonClicked()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueBuyStarDiamond);
        LeagueMenus.AddStarDiamond();
    }

    public void OnAddElectricArcButtonClicked()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueBuyElectricArc);
        LeagueMenus.AddElectricArc();
    }

    protected override void Start() =>
        Follow(static () => ChinaLeagueManager.Instance.ChinaLeagueMainData is { } purse ? (purse.StarDiamond, purse.ElectricArc) : default,
            held =>
            {
                starDrillText.Value = held.StarDiamond.ToWholeString();
                electricArcText.Value = held.ElectricArc.ToWholeString();
            });
}
