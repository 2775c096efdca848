/*
 * Picks the picture for the sale that liveOps describes. For most sale types SaleArgument is the
 * id of a design, whose sprite id FindSprite then resolves. GetCurrentSaleSprite leaves the types
 * without an arm of their own to GetStarbankSaleDesign, which reads the same sale again. A design
 * that isn't found leads to null.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Store;

public static partial class SalePictures
{
    /// <summary>The picture of the current sale; of somebody, the face or the whole profile.</summary>
    public static SpriteDesign? GetCurrentSaleSprite(bool characterProfile = false, string productId = "")
    {
        LiveOps sale = SettingsManager.Instance.liveOps;
        // The guarded arms must stand before the general ones. A character with characterProfile
        // set fails its guard and reaches the last arm, which gives the ProfileSpriteId. A
        // FleetGift with a reward string ignores SaleArgument and takes the gift for the rounded
        // cost of productId, or the unknown item icon if there is none.
        return sale.SaleType switch
        {
            SaleType.Bonus => SpriteManager.GetSpriteByKey("iconCash"),
            SaleType.Character when !characterProfile => FindSprite(
                CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument)?.CharacterParts.FirstOrDefault()?.StandardSpriteId),
            SaleType.Room => FindSprite(RoomManager.Instance.GetRoomDesignById(sale.SaleArgument)?.LogoSpriteId),
            SaleType.FleetGift when string.IsNullOrWhiteSpace(sale.SaleRewardString) =>
                FindSprite(ItemManager.Instance.GetItemDesignByID(sale.SaleArgument)?.ImageSpriteId),
            SaleType.FleetGift => sale.GiftFor(PurchaseMaskHelper.GetRoundedCostForProductId(productId)) is { } gift
                ? gift.GetSpriteForReward() : SpriteManager.GetSpriteByKey("unknown_Item_icon"),
            _ => GetStarbankSaleDesign(),
        };
    }

    /// <summary>The picture of what the fleet's starbase sells at present.</summary>
    public static SpriteDesign? GetStarbankSaleDesign()
    {
        int id = SettingsManager.Instance.liveOps.SaleArgument;
        // A room gives its ImageSpriteId here, but its LogoSpriteId in the method above.
        return FindSprite(SettingsManager.Instance.liveOps.SaleType switch
        {
            SaleType.Character => CharacterManager.Instance.GetCharacterDesignByID(id)?.ProfileSpriteId,
            SaleType.Room => RoomManager.Instance.GetRoomDesignById(id)?.ImageSpriteId,
            SaleType.Item => ItemManager.Instance.GetItemDesignByID(id)?.ImageSpriteId,
            _ => null,
        });
    }

    /// <summary>
    /// The id is null when no design was found; the sprite manager isn't asked then.
    /// </summary>
    private static SpriteDesign? FindSprite(int? id) => id is { } known ? SpriteManager.Instance.GetSpriteById(known) : null;
}
