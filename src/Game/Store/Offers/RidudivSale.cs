using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>What comes with a purchase of ridudiv today, in the player's words.</summary>
public static class RidudivSale
{
    private static LiveOps Today => SettingsManager.Instance.liveOps;

    extension(Configuration)
    {
        /// <summary>There is a sale for the player, or one for all newcomers.</summary>
        public static bool ShouldShowRidudivSale() => BankSales.AreFor(My.User) && (IsWelcome || IsForPlayer);
    }

    /// <summary>The day's sale adds something to a pack that the player can have.</summary>
    public static bool IsForPlayer => Today.IsFor(My.User, My.Now);

    /// <summary>Newcomers hear first that their first pack brings more.</summary>
    public static bool IsWelcome => Purchases.IsWelcome(My.User, My.Now);

    public static string Describe()
    {
        LiveOps offer = Today;
        if (IsWelcome)
            return $"{"{WelcomeHours} Hour Sale:".Translate()} {"{WelcomePercent}% Free Ridudiv on first purchase!".Translate()}";
        return offer.SaleType switch
        {
            SaleType.None => "",
            SaleType.Character => Free(CharacterManager.Instance.GetCharacterDesignByID(offer.SaleArgument)?.CharacterDesignName),
            SaleType.Room => Free(RoomManager.Instance.GetRoomDesignById(offer.SaleArgument)?.RoomName),
            SaleType.Item => Free(ItemManager.Instance.GetItemDesignByID(offer.SaleArgument)?.ItemDesignName),
            SaleType.FleetGift => DescribeGift(offer),
            _ when offer.SaleArgument < 1 => "",
            _ => $"{"On Sale:".Translate()} {"{0}% Free {1} on purchase".Translate(offer.SaleArgument, "Ridudiv".Translate())}",
        };
    }

    private static string Free(string? thing) => "On Sale:".Translate() + " " + "Free {0} on purchase".Translate(thing);

    /// <summary>What grows with the price of the pack has no number here.</summary>
    private static string DescribeGift(LiveOps offer)
    {
        string name = offer.GiftFor(1) is { } gift ? gift.GetRewardName()
            : $"{offer.SaleQuantity.ToWholeString()} {ItemManager.Instance.GetItemDesignByID(offer.SaleArgument)?.ItemDesignName}";
        return $"{"On Sale:".Translate()} {
            "{0} to your Fleet on purchase of any valid pack!".Translate($"<color=yellow>{"Free {0}".Translate(name)}</color>")}";
    }
}
