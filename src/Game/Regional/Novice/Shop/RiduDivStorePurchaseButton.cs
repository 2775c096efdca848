using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Store;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>Something of the day's shop, as often as it is there for the player.</summary>
public sealed class RiduDivStorePurchaseButton : ActivityCell<RiduDivStoreItem>
{
    private Text priceText = null!;

    private bool IsSoldOut => Record.Remain == "0";

    protected override void AskToBuy()
    {
        if (ShipLevelGate.MissingLevel(Record.RequirementString) is > 0 and var level) ShipLevelGate.TellMissingLevel(level);
        else if (IsSoldOut) AlertController.ShowAlert("小提示".Translate(), "当前物品本日已售罄。".Translate());
        else AskToBuy("星币购买", Record.Price, "Ridudiv");
    }

    protected override void Fill(RiduDivStoreItem item)
    {
        base.Fill(item);
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.CardOf(item.promotionType)));
        int level = ShipLevelGate.MissingLevel(item.RequirementString);
        subtitleText.Value = level > 0 ? "船坞达到{0}级可解锁购买".Translate(level) : IsSoldOut ? "已售罄".Translate()
            : "剩余{0}个".Translate(item.Remain ?? "0");
        priceText.Value = item.Price ?? "";
        lockIcon.Active = IsSoldOut;
    }
}
