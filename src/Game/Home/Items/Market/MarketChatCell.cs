/*
 * Draws one market message as a chat row with its goods, its price on a buy button and its age or
 * remaining time. Fill sets what follows from the record, while the two followers from Start and
 * ShowAge keep up what changes with time or the player's means. The private properties are worked
 * out from Record at each read, so they are right for whichever record the cell holds. Awaited and
 * Refused belong to the MarketChatTab above, which also carries out the purchase.
 */
using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social.Chat;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>One offer, and who makes it. The player's own tell how long they still stand.</summary>
public sealed class MarketChatCell : ChatCell
{
    private const float LookInterval = 0.5f;

    public Image itemIcon = null!, marketBuyButtonIcon = null!;
    public Text marketBuyButtonText = null!;
    public Button marketBuyButton = null!;

    /// <summary>
    /// A sold offer no longer counts as the player's own, so it gets neither the countdown nor the
    /// price in its text.
    /// </summary>
    private bool IsOwn => Record.UserId == My.User.Id && Record.ActivityType != ActivityType.MarketSold;
    /// <summary>
    /// Falls below zero once the offer has run out, so callers compare it with zero and don't look
    /// for an exact end.
    /// </summary>
    private TimeSpan Left => MarketRules.Duration - (My.Now - Record.MessageDate);
    /// <summary>
    /// False when the offer has no price, whereas MayPay is true in that case.
    /// </summary>
    private bool CanPay => Record.ActivityArgumentResourceGroup is [var price, ..] && PaymentHelper.Instance.CurrencyLackAmount(price) == 0;

    /// <summary>Newcomers don't trade for ridudiv yet.</summary>
    private bool MayPay => Record.ActivityArgumentResourceGroup is not [var price, ..]
        || MarketRules.MayPayWith(price.resourceType, My.User, SettingsManager.Instance.settings);

    /// <summary>
    /// Light gray wins over the colors for enough or too little money, since having the amount
    /// doesn't help a player who may not pay in it.
    /// </summary>
    private Color PriceInk => MayPay ? PriceColor.Of(CanPay) : ColorHelper.GetColor(ColorHelper.ColorPresets.LightGray);
    /// <summary>
    /// Turns false by itself when the time is up, without a new message.
    /// </summary>
    private bool IsForSale => !IsOwn && Record.ActivityType == ActivityType.MarketListed && Left > TimeSpan.Zero;

    public void InfoButtonPressed()
    {
        // Kept in a local, so that the card's buy action stays with this offer even if the cell is
        // given another record meanwhile.
        OvMessage offer = Record;
        Action? buy = IsForSale ? () => Object.GetAbove<MarketChatTab>()?.AskToBuy(offer) : null;
        InfoCards.ShowItemInfoPanel(MarketChatTab.DesignOf(offer), buy, "Buy Item".Translate());
    }

    /// <summary>How much of what is offered, as the offer and the question about it tell.</summary>
    internal static string DescribeGoods(OvMessage offer, ItemDesign design)
    {
        OvResourceGroup goods = offer.ArgumentResourceGroup[0];
        // Text that names no enhancement, or None, adds no bonus to the description.
        string bonus = Enum.TryParse(goods.enhancementString, out EnhancementType type) && type != EnhancementType.None
            ? $" ({EquipmentStats.Describe(type, goods.enhancementValue)})" : "";
        return $"{goods.quantity.ToWholeString()}x <color=#{design.Rarity.RarityColor().ToHex()}>{design.ItemDesignName}</color>{bonus}";
    }

    protected override void Start()
    {
        base.Start();
        // For own offers the value changes once a second and moves the countdown on; for others it
        // stays 0.
        Follow(() => IsOwn ? (int)(My.Now - Record.MessageDate).TotalSeconds : 0, _ => ShowAge());
        // The record is part of the value, so a cell that gets another record is colored anew even
        // if the ink is the same.
        Follow(() => (Record, PriceInk), now => marketBuyButtonText.Color = now.PriceInk, LookInterval);
    }

    protected override void Fill(OvMessage record)
    {
        base.Fill(record);
        if (MarketChatTab.DesignOf(record) is not { } design || record.ActivityArgumentResourceGroup is not [var price, ..]) return;
        itemIcon.SetPicture(design.ImageSprite);
        messageText.Value =
            $"{(record.ActivityType == ActivityType.MarketSold ? "Bought" : "Selling").Translate()} {DescribeGoods(record, design)}";
        // There is no button to read the price from.
        if (IsOwn)
            messageText.Value += $" {"for".Translate()} <color=yellow>{price.quantity.ToAmountString()} {price.GetRewardName()}</color>";
        else if (IsForSale && !MayPay) messageText.Value += $" <color=gray>({"from {TradeTrophies} trophies".Translate()})</color>";
        MarketChatTab? market = Object.GetAbove<MarketChatTab>();
        // Waiting goes before refused. Without a tab above, the state is empty and the button
        // shows the price.
        string state = record == market?.Awaited ? "Wait..." : market?.Refused.Contains(record) == true ? "Unavailable" : "";
        marketBuyButton.Interactable = marketBuyButtonIcon.Object.Active = state.Length == 0;
        marketBuyButtonIcon.SetPicture(price.GetSpriteForReward());
        marketBuyButtonText.Value = state.Length > 0 ? state.Translate() : price.quantity.ToAmountString();
        marketBuyButtonText.Color = PriceInk;
    }

    protected override void ShowAge()
    {
        base.ShowAge();
        // Set here and not in Fill, because an offer can run out while its row is on screen.
        marketBuyButton.Object.Active = IsForSale;
        if (IsOwn) timeText!.Color = ColorHelper.GetColor(ColorHelper.ColorPresets.Tarnwick);
    }

    protected override string TellTime(TimeSpan age)
    {
        // Asked before the time left, so that a sold offer doesn't read "Expired" later.
        if (Record.ActivityType == ActivityType.MarketSold)
            return Record.ToUserId == My.User.Id ? $"{"Sold".Translate()}!" : base.TellTime(age);
        if (Record.ActivityType == ActivityType.MarketExpired || Left <= TimeSpan.Zero) return "Expired".Translate();
        return !IsOwn ? base.TellTime(age)
            : "Ends: {0}".Translate(SharedManager.Instance.ConvertTimeToString((int)Left.TotalSeconds));
    }
}
