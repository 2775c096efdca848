using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>What comes with a purchase of ridudiv today, in the player's words.</summary>
public static class RidudivSale
{
    private const int LastTutorialStatus = (int)TutorialStep.ExpMoreRoom;

    private static LiveOps Today => SettingsManager.Instance.liveOps;

    extension(Configuration)
    {
        /// <summary>New players see the sale whenever they come, the others while it runs and until they have what it sells.</summary>
        public static bool ShouldShowRidudivSale()
        {
            LiveOps sale = Today;
            OvUser user = My.User;
            DateTime now = My.Now;
            if (user.TutorialStatus <= LastTutorialStatus) return false;
            if (Purchases.IsWelcome(user, now)) return true;
            if (now > sale.SaleEndDate || sale.SaleType == SaleType.None) return false;
            if (sale.SaleOnceOnly && user.LastPurchaseDate > sale.SaleStartDate) return false;
            if (sale.SaleType != SaleType.Room || sale.SaleItemMask < 1) return true;
            return My.Ship.Rooms.Count(room =>
                RoomManager.Instance.GetRoomDesignById(room.RoomDesignId)?.RootRoomDesignId == sale.SaleArgument) < sale.SaleQuantity;
        }
    }

    public static string Describe()
    {
        LiveOps offer = Today;
        if (Purchases.IsWelcome(My.User, My.Now))
        {
            int percent = Purchases.WelcomeWith(offer, My.Now);
            string gift = percent == Purchases.WelcomePercent ? "10% Free Ridudiv on first purchase!".Translate() : FreeRidudiv(percent);
            return $"{"48 Hour Sale:".Translate()} {gift}";
        }
        return offer.SaleType switch
        {
            SaleType.None => "",
            SaleType.Character => Free(CharacterManager.Instance.GetCharacterDesignByID(offer.SaleArgument)?.CharacterDesignName),
            SaleType.Room => Free(RoomManager.Instance.GetRoomDesignById(offer.SaleArgument)?.RoomName),
            SaleType.Item => Free(ItemManager.Instance.GetItemDesignByID(offer.SaleArgument)?.ItemDesignName),
            SaleType.FleetGift => My.Fleet == null ? "" : DescribeGift(offer),
            _ when offer.SaleArgument < 1 => "",
            _ => $"{"On Sale:".Translate()} {FreeRidudiv(offer.SaleArgument)}",
        };
    }

    private static string FreeRidudiv(int percent) => "{0}% Free {1} on purchase".Translate(percent, "Ridudiv".Translate());
    private static string Free(string? thing) => "On Sale:".Translate() + " " + "Free {0} on purchase".Translate(thing);

    private static string DescribeGift(LiveOps offer)
    {
        int id = offer.SaleArgument;
        int quantity = offer.SaleQuantity;
        if (offer.GiftFor(1) is { } given)
        {
            id = given.resourceId;
            quantity = given.quantity;
        }
        string name = ItemManager.Instance.GetItemDesignByID(id)?.ItemDesignName ?? "";
        string gift = $"<color=yellow>{"Free {0}".Translate($"{quantity.ToAmountString()} {name}")}</color>";
        return $"{"On Sale:".Translate()} {"{0} to your Fleet on purchase of any valid pack!".Translate(gift)}";
    }
}
