using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Store;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Items.Market;

/// <summary>One offer. The player's own tell how long they still stand, others why they would be of no use.</summary>
public sealed class MarketChatCell : ListRow<OvMessage>
{
    public Image itemIcon = null!, marketBuyButtonIcon = null!;
    public Text messageText = null!, usernameText = null!, timeText = null!, marketBuyButtonText = null!;
    public Button marketBuyButton = null!;

    private bool IsOwn => Record.UserId == My.User.Id;
    private bool IsForSale => !IsOwn && Record.ActivityType == ActivityType.MarketListed;

    public void InfoButtonPressed()
    {
        OvMessage offer = Record;
        Action? buy = IsForSale ? () => Object.GetAbove<MarketChatTab>()?.AskToBuy(offer) : null;
        InfoCards.ShowItemInfoPanel(MarketChatTab.DesignOf(offer), buy, "Buy Item".Translate());
    }

    protected override void Start() => Follow(TellState, state => timeText.Value = state);

    protected override void Fill(OvMessage record)
    {
        if (MarketChatTab.DesignOf(record) is not { } design || record.ActivityArgumentResourceGroup is not [var price, ..]) return;
        OvResourceGroup goods = record.ArgumentResourceGroup[0];
        string bonus = Enum.TryParse(goods.enhancementString, out EnhancementType type) && type != EnhancementType.None
            ? $" ({EquipmentStats.Describe(type, goods.enhancementValue)})" : "";
        itemIcon.SetPicture(design.ImageSprite);
        messageText.Value =
            $"{goods.quantity.ToAmountString()}x <color=#{design.Rarity.RarityColor().ToHex()}>{design.ItemDesignName}</color>{bonus}";
        // There is no button to read the price from.
        if (IsOwn)
            messageText.Value += $" {"for".Translate()} <color=yellow>{price.GetCountedName()}</color>";
        usernameText.Value = record.UserName;
        timeText.Value = TellState();
        marketBuyButton.Object.Active = IsForSale;
        marketBuyButtonIcon.SetPicture(price.GetSpriteForReward());
        marketBuyButtonText.Value = price.quantity.ToAmountString();
    }

    private string TellState()
    {
        if (Record == null) return "";
        if (Record.ActivityType == ActivityType.MarketSold) return $"{"Sold".Translate()}!";
        double left = (Record.MessageDate + MarketRules.Duration - My.Now).TotalSeconds;
        if (Record.ActivityType == ActivityType.MarketExpired || left <= 0) return "Expired".Translate();
        return IsOwn ? "Ends: {0}".Translate(SharedManager.Instance.ConvertTimeToString((int)left, showSeconds: false))
            : Usefulness.WhyNot(My.Ship, Record.ArgumentResourceGroup)?.Title.Translate() ?? "";
    }
}
