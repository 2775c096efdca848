using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Offers that belong together.</summary>
public sealed class ChinaGiftPackageCombination : MenuPanel
{
    public GiftPopupConfigDesign? giftPopupConfigDesign;
    public GiftPackageCombinationPanelEnum panelEnum;
}
