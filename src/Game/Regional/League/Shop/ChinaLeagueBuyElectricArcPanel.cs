/*
 * Lets the player choose on a slider how many star diamonds to change, and shows what they get and
 * keep. Start ties the slider's upper end to the purse; each change of the slider or the purse
 * rewrites the texts.
 */
namespace Orvane.Game.Regional.League.Shop;

/// <summary>Changes star diamonds into electric arcs.</summary>
public sealed class ChinaLeagueBuyElectricArcPanel : MenuPanel
{
    private Slider slider = null!;
    private Button buyButton = null!;
    private Text electricArcText = null!, availableElectricArcText = null!, leftStarDiamondText = null!;

    private static ChinaLeagueMainData Purse => ChinaLeagueManager.Instance.ChinaLeagueMainData ?? new();

    public void OnSliderValueChanged()
    {
        // The cast drops any fraction, as it does in the purchase, so the amount shown is the
        // amount sent. With 10 arcs a diamond and 5 diamonds, a slider at 3.7 shows 30 arcs and 2
        // left.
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

    /// <summary>Letters and rewards bring diamonds meanwhile.</summary>
    protected override void Start()
    {
        slider.Min = 1;
        Follow(static () => Purse.StarDiamond, diamonds =>
        {
            slider.Max = diamonds;
            buyButton.Interactable = diamonds > 0;
            OnSliderValueChanged();
        });
    }
}
