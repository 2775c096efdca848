using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.Novice.Week.Cards;

/// <summary>Something that is sold for the coins of the first seven days, to each player only so often.</summary>
public sealed class NoviceExchangeItemButton : NoviceItemButton<NoviceExchangeDesign>
{
    private Text priceText = null!;

    private bool IsSoldOut => Record.LimitNum == "0";

    protected override void Ask()
    {
        if (IsSoldOut) AlertController.ShowAlert("小提示".Translate(), "当前礼包已购完".Translate());
        else Ask("星耀之石兑换", Record.CoinPrice, "星耀之石");
    }

    protected override void Fill(NoviceExchangeDesign ware)
    {
        base.Fill(ware);
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.CardOf(ware.promotionType)));
        subtitleText.Value = IsSoldOut ? "已售罄".Translate() : "限购{0}次".Translate(ware.LimitNum ?? "");
        priceText.Value = ware.CoinPrice ?? "";
        lockIcon.Active = IsSoldOut;
    }
}
