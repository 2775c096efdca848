using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Offers to a player who has lost.</summary>
public sealed class ChinaDefeatGiftPanel : MenuPanel
{
    public int[] promotionDesignList = [];

    /// <summary>The first defeat, or several in a row.</summary>
    public GiftPopUpSourceEnum panelEnum;

    /// <summary>How many in a row; none for the first one.</summary>
    public RepeatedDefeatsNumGiftListDesign? repeatedDefeatsNumGiftListDesign;
}
