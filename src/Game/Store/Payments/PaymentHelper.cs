
namespace Orvane.Game.Store.Payments;

/// <summary>Pays what things cost, from wherever the player has it, and offers to buy what is missing.</summary>
public sealed partial class PaymentHelper : SingletonManager<PaymentHelper>, IOutlivesPlayer
{
    /// <summary>What a cost comes to where the player is.</summary>
    public static OvResourceGroup Here(OvResourceGroup cost) => My.Purse.Takes(cost);

    /// <summary>How much of a cost the player lacks; 0 when it can be paid.</summary>
    public int CurrencyLackAmount(OvResourceGroup cost) => Math.Max(0, cost.quantity - AmountHeld(cost));

    /// <summary>Takes the cost from the game's own records; the server does the same with its own.</summary>
    public Outcome MakeAPayment(OvResourceGroup cost)
    {
        if (CurrencyLackAmount(cost) > 0) return new OvServerMessage("Payment failed".Translate());
        Add(cost, -cost.quantity);
        return default;
    }

    /// <summary>Gives the player an amount. What can't be held is ignored.</summary>
    public void MakeADeposit(CurrencyType currencyType, int amount)
    {
        OvResourceGroup gift = Here(new(currencyType, amount));
        if (gift.resourceType is CurrencyType.Ridudiv or CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply)
            Add(gift, amount);
    }

    public static int AmountHeld(OvResourceGroup cost) => Here(cost).resourceType switch
    {
        CurrencyType.Ridudiv => My.Purse.Ridudiv,
        CurrencyType.Supply => My.Purse.Supplies,
        CurrencyType.Gas => My.ShipIfAny?.TotalGas ?? 0,
        CurrencyType.Mineral => My.ShipIfAny?.TotalMinerals ?? 0,
        CurrencyType.Points or CurrencyType.PurchasePoints => My.User.Points,
        CurrencyType.Item => ItemsOf(cost.resourceId),
        _ => 0,
    };

    /// <summary>Items in use can't be spent.</summary>
    private static int ItemsOf(int itemDesignId) => My.ShipIfAny?.GetItemByItemDesignId(itemDesignId)?.QuantityAvailable ?? 0;

    private static void Add(OvResourceGroup entry, int amount)
    {
        switch (Here(entry).resourceType)
        {
            case CurrencyType.Ridudiv: My.Purse.Ridudiv += amount; break;
            case CurrencyType.Supply: My.Purse.Supplies += amount; break;
            case CurrencyType.Gas: My.Ship.TotalGas += amount; break;
            case CurrencyType.Mineral: My.Ship.TotalMinerals += amount; break;
            case CurrencyType.Points or CurrencyType.PurchasePoints: My.User.UsedRewardPoints -= amount; break;
            case CurrencyType.Item: My.Ship.GetItemByItemDesignId(entry.resourceId)!.Quantity += amount; break;
        }
    }
}
