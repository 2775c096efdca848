using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Paint, skin and stickers on the player's hull.</summary>
internal static class ShipLookAnswers
{
    [Serves("/ShipService/CustomiseShip3")]
    private static Reply Paint(Player player, int shipId, float brightnessValue, float saturationValue, float hueValue, float skinOpacityValue)
    {
        OvShip ship = Paintable(player, shipId);
        ship.BrightnessValue = brightnessValue;
        ship.SaturationValue = saturationValue;
        ship.HueValue = hueValue;
        ship.SkinOpacityValue = Math.Clamp(skinOpacityValue, 0, 1);
        return new(player.Save(ship));
    }

    [Serves("/ShipService/UpdateShipSkin")]
    private static Reply SetSkin(Player player, int shipId, int skinItemDesignId)
    {
        OvShip ship = Paintable(player, shipId);
        if (skinItemDesignId != 0 && !player.Ship.GetAllExistingItemsBySubType(ItemSubType.ShipSkin).Exists(skin => skin.ItemDesignId == skinItemDesignId))
            throw new Refusal("You don't have this skin.");
        ship.SkinItemDesignId = skinItemDesignId;
        return new(player.Save(ship));
    }

    /// <summary>Each sticker is there as often as the player has it.</summary>
    [Serves("/ShipService/UpdateShipStickers")]
    private static Reply SetStickers(Player player, int shipId, string stickerString)
    {
        OvShip ship = player.Get<OvShip>(shipId);
        List<OvSticker> stickers = OvSticker.Parse(stickerString);
        int limit = player.All<OvResearch>().ArgumentOf(ResearchDesignType.StickerCapacity);
        if (stickers.Count > limit) throw new Refusal(limit == 0 ? "Your laboratory doesn't know about stickers yet." : $"Your ship can carry {limit} stickers.");
        foreach ((int design, int count) in stickers.CountBy(sticker => sticker.itemDesignId))
            if (player.Ship.GetAllExistingItemsBySubType(ItemSubType.Sticker).Where(item => item.ItemDesignId == design).Sum(item => item.Quantity) < count)
                throw new Refusal("You don't have all of these stickers.");
        ship.UsedStickers = stickers;
        return new(player.Save(ship));
    }

    private static OvShip Paintable(Player player, int shipId) => player.All<OvResearch>().HighestOfType(ResearchDesignType.Paint) != null
        ? player.Get<OvShip>(shipId) : throw new Refusal("Your laboratory doesn't know about paint yet.");
}
