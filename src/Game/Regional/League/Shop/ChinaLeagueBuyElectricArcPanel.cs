namespace Orvane.Game.Regional.League.Shop;

/// <summary>Changes star diamonds into electric arcs.</summary>
public sealed class ChinaLeagueBuyElectricArcPanel : MenuPanel
{
    private Slider slider = null!;
    private Button buyButton = null!;
    private Text electricArcText = null!, availableElectricArcText = null!, leftStarDiamondText = null!;

    private static ChinaLeagueMainData Purse => ChinaLeagueManager.Instance.ChinaLeagueMainData ?? new();

    public override void ShowMenu()
    {
        slider.Min = 1;
        slider.Max = Purse.StarDiamond;
        slider.Value = 1;
        buyButton.Interactable = Purse.StarDiamond > 0;
        OnSliderValueChanged();
        base.ShowMenu();
    }

    public void OnSliderValueChanged()
    {
        int diamonds = (int)slider.Value;
        electricArcText.Value = availableElectricArcText.Value = $"{diamonds * Purse.ExchangeElectricArcCount}";
        leftStarDiamondText.Value = "{0} left".Translate(Math.Max(0, Purse.StarDiamond - diamonds));
    }

    public void AddDiamonds(int more) => slider.Value += more;

    public void OnBuyElectricArcClicked() =>
        LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueBuyElectricArc, (int)slider.Value, () =>
        {
            if (this.Exists()) CloseMenu();
        });
}
