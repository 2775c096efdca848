using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Other looks for rooms and what they shoot. Whoever owns a set may use all of it.</summary>
internal static class SkinAnswers
{
    [Serves("/UserService/PurchaseSkin", Checksum = "clientDateTime skinSetId accessToken key")]
    private static Reply Buy(Player player, int skinSetId)
    {
        SkinSet set = player.World.Get<SkinSet>(skinSetId);
        if (!set.IsForSale()) throw new Refusal("This can't be bought.");
        // A sticker is a thing, too, and can be had more than once.
        int[] skins = [.. player.World.Tables.All<Skin>().Where(skin => skin.SkinSetId == skinSetId && skin.SkinType == SkinType.Sticker)
            .Select(skin => skin.SkinId)];
        if (skins.Length == 0 && player.All<UserSkin>().Exists(skin => skin.SkinSetId == skinSetId))
            throw new Refusal("You own these looks already.");
        if (!set.IsFor(player.Meets)) throw new Refusal("This isn't for you yet.");
        foreach (OvResourceGroup price in set.Cost) player.Pay(price);
        IEnumerable<ItemDesign> stickers = player.World.Tables.All<ItemDesign>()
            .Where(design => design.ItemSubType == ItemSubType.Sticker && skins.Contains(design.ModuleArgument));
        return new([player.Receive(new(CurrencyType.Skin, 1, skinSetId), Rest.Comes),
            .. stickers.Select(design => player.Receive(new(CurrencyType.Item, 1, design.ItemDesignId), Rest.Comes))]);
    }

    /// <summary>Rooms, and the items that are shot from them.</summary>
    [Serves("/UserService/SetSkin3", Aboard = "id")]
    private static Reply WearSkin(Player player, SkinType skinType, int id, int skinSetId, int skinId)
    {
        Skin? skin = skinId == 0 ? null : Owned(player, skinSetId).Find(skin => skin.SkinId == skinId && skin.SkinType == skinType);
        if (skin == null && skinId != 0) throw new Refusal("This look is for something else.");
        if (skin?.IsFor(player.Meets) == false) throw new Refusal("This isn't for you yet.");
        if (skinType != SkinType.RoomSkin) return new(ChangeSkin(player, player.Get<OvMainItem>(id), skin));

        OvMainRoom room = player.Get<OvMainRoom>(id);
        if (skin != null && skin.RootId != room.RoomDesign?.RootRoomDesignId) throw new Refusal("This look is for another room.");
        if (room.RoomStatus != RoomStatus.Normal) throw new Refusal("This room isn't ready for that.");
        Works.Refit(player, room, skinId);
        return new(room);
    }

    /// <summary>Everything that the room shoots gets its look of the set, where the set has one.</summary>
    [Serves("/UserService/SetAmmoSkins")]
    private static Reply DressAmmunition(Player player, int id, int skinSetId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(id);
        List<Skin> skins = skinSetId == 0 ? [] : Owned(player, skinSetId);
        return new(player.All<OvMainItem>().Where(item => item.ItemDesign?.ItemType == room.RoomDesign?.ManufactureType)
            .Select(item => (Item: item, Skin: skins.Find(skin => Fits(skin, item.ItemDesign))))
            .Where(dressed => skinSetId == 0 || dressed.Skin != null)
            .Select(dressed => ChangeSkin(player, dressed.Item, dressed.Skin)).ToArray());
    }

    private static OvMainItem ChangeSkin(Player player, OvMainItem item, Skin? skin)
    {
        if (skin != null && !Fits(skin, item.ItemDesign)) throw new Refusal("This look is for something else.");
        item.SkinId = skin?.SkinId ?? 0;
        return player.Save(item);
    }

    private static bool Fits(Skin skin, ItemDesign? design) =>
        design != null && SkinRules.WornByLine(design).Contains((skin.SkinType, skin.ReferenceId));

    private static List<Skin> Owned(Player player, int skinSetId) => player.All<UserSkin>().Exists(skin => skin.SkinSetId == skinSetId)
        ? [.. player.World.Tables.All<Skin>().Where(skin => skin.SkinSetId == skinSetId)] : throw new Refusal("You don't own this.");
}
