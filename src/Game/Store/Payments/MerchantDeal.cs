using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Use;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Payments;

/// <summary>What merchants make sure of before they sell something.</summary>
public static class MerchantDeal
{
    /// <summary>Such a price in ridudiv needs a second click, and so does any for what is of no use.</summary>
    private const int DearPrice = 100;

    /// <summary>False after the player has read that nobody may have so many, or that their ship is full of people.</summary>
    public static bool MayHave(OvResourceGroup reward)
    {
        if (reward.resourceType == CurrencyType.Character) return Recruiting.HasPlace();
        if (PurchaseLimits.Allow(My.Ship, reward)) return true;
        AlertController.ShowAlert("Maximum Limit Reached".Translate(), "You have reached the maximum limit of this item.".Translate());
        return false;
    }

    /// <summary>Why the player may not want it, as a line below a question; empty when it is of use.</summary>
    public static string Hint(OvResourceGroup goods) => PackHint([goods]);

    /// <summary>The same for a pack. Of several things in it, one that is of use is enough.</summary>
    public static string PackHint(IReadOnlyList<OvResourceGroup> pack) =>
        Usefulness.WhyNot(My.Ship, [.. pack]) is { } objection ? $"\n<color=yellow>{objection.Message.Translate()}</color>" : "";

    public static string TellLack(OvResourceGroup cost) =>
        "You do not have enough {0} to purchase this item.".Translate(cost.GetRewardName());

    /// <param name="isOnOffer">The question closes when it isn't any more.</param>
    /// <param name="goods">What a thing is, and does now, is part of the question.</param>
    public static void AskToBuy(string title, OvResourceGroup cost, string reward, Action buy, Func<bool> isOnOffer,
        OvResourceGroup? goods = null, Toll? toll = null, string goodsColor = "lime", string priceColor = "white")
    {
        string what = goods is { quantity: > 1 } ? goods.GetCountedName() : reward;
        string question = "Are you sure you want to purchase {0} for {1} {2}?".Translate($"<color={goodsColor}>{what}</color>",
            cost.quantity, $"<color={priceColor}>{cost.GetRewardName()}</color>");
        if (goods is { resourceType: CurrencyType.Item } && ItemManager.Instance.GetItemDesignByID(goods.resourceId) is { } item)
            question += $"\n{ItemUses.DescribeWhole(item)}";
        if (goods != null) question += Hint(goods);
        if (goods is { resourceType: CurrencyType.Character }) toll ??= CrewTolls.Hire(My.Ship);
        question = toll?.Below(question) ?? question;
        AlertController.ShowOptionPanel(title.Translate(), question, buy);
        AlertController.KeepOptionPanel(() => isOnOffer() ? (question, "") : null);
    }

    /// <summary>Sells, once the player has all that it costs.</summary>
    /// <param name="wasAsked">The player has read already why they may not want it.</param>
    public static void Settle(Component merchant, OvResourceGroup cost, OvResourceGroup goods, Action buy, Func<bool> isOnOffer,
        bool wasAsked = false)
    {
        // Who lacks some is asked anyway.
        if (cost.resourceType == CurrencyType.Ridudiv && My.Purse.Ridudiv >= cost.quantity
            && (cost.quantity >= DearPrice || !wasAsked && Usefulness.WhyNot(My.Ship, goods) != null))
            AskToBuy("Confirmation", cost, goods.GetRewardName(), buy, isOnOffer, goods);
        else PaymentHelper.Instance.Raise(merchant, cost, buy, isOnOffer: isOnOffer);
    }
}
