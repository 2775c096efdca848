/*
 * Fills in what LimitedCell needs to sell a ridudiv item and adds a lock for ships of too low a
 * level. The same check, ShipLevelGate.MissingLevel, decides both the lock's picture and whether a
 * click asks to buy.
 */
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>Something of the day's shop, as often as it is there for the player.</summary>
public sealed class RiduDivStorePurchaseButton : LimitedCell<RiduDivStoreItem>
{
    private SceneObject lockImg = null!;
    private Text limitText = null!;

    protected override string? Left => Record.Remain;
    protected override string? Price => Record.Price;
    protected override string Question => "星币购买";
    protected override string Currency => "Ridudiv";
    protected override int Held => My.Purse.Ridudiv;
    protected override string Limit => "剩余{0}个";
    protected override string SoldOut => "当前物品本日已售罄。";

    protected override void AskToBuy()
    {
        // A level above 0 is the one still needed and stops the purchase with a notice; otherwise
        // the usual question follows.
        if (ShipLevelGate.MissingLevel(Record.RequirementString) is > 0 and var level) ShipLevelGate.TellMissingLevel(level);
        else base.AskToBuy();
    }

    protected override void Fill(RiduDivStoreItem item)
    {
        base.Fill(item);
        int level = ShipLevelGate.MissingLevel(item.RequirementString);
        lockImg.Active = level > 0;
        limitText.Value = "船坞达到{0}级可解锁购买".Translate(level);
    }
}
