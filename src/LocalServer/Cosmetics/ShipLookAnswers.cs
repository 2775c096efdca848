using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Paint, skin and stickers on the player's hull. Everybody who looks at the ship sees them.</summary>
internal static class ShipLookAnswers
{
    [Serves("/ShipService/CustomiseShip3")]
    [Serves("/WebApi/ShipService/CustomiseShip3", League = true)]
    private static Reply Paint(Player player, int shipId, float brightnessValue, float saturationValue,
        float hueValue, float skinOpacityValue)
    {
        OvShip ship = Paintable(player, shipId);
        ship.HueValue = Math.Clamp(hueValue, 0, 1);
        ship.SaturationValue = Math.Clamp(saturationValue, -1, 1);
        ship.BrightnessValue = Math.Clamp(brightnessValue, -0.1f, 0.1f);
        ship.SkinOpacityValue = Math.Clamp(skinOpacityValue, 0, 1);
        return new(player.Save(ship));
    }

    [Serves("/ShipService/UpdateShipSkin")]
    [Serves("/WebApi/ShipService/UpdateShipSkin", League = true)]
    private static Reply SetSkin(Player player, int shipId, int skinItemDesignId)
    {
        OvShip ship = Paintable(player, shipId);
        if (skinItemDesignId != 0
            && !player.Ship.GetAllExistingItemsBySubType(ItemSubType.ShipSkin).Exists(skin => skin.ItemDesignId == skinItemDesignId))
            throw new Refusal("You don't have this skin.");
        ship.SkinItemDesignId = skinItemDesignId;
        return new(player.Save(ship));
    }

    /// <summary>Each sticker is there as often as the player has it, and not farther away than the hull is large.</summary>
    [Serves("/ShipService/UpdateShipStickers")]
    [Serves("/WebApi/ShipService/UpdateShipStickers", League = true)]
    private static Reply SetStickers(Player player, int shipId, string stickerString)
    {
        OvShip ship = player.Get<OvShip>(shipId);
        List<OvSticker> stickers = Read(stickerString);
        int limit = player.All<OvResearch>().ArgumentOf(ResearchDesignType.StickerCapacity);
        if (stickers.Count > limit)
            throw limit == 0 ? new Refusal("Your laboratory doesn't know about stickers yet.")
                : new Refusal("Your ship can carry {0} stickers.", limit);
        foreach ((int design, int count) in stickers.CountBy(sticker => sticker.itemDesignId))
            if (player.Ship.GetAllExistingItemsBySubType(ItemSubType.Sticker).Where(item => item.ItemDesignId == design)
                .Sum(item => item.Quantity) < count)
                throw new Refusal("You don't have all of these stickers.");
        ShipGeometry hull = ship.Geometry;
        foreach (OvSticker sticker in stickers)
        {
            sticker.xPos = (float)Math.Clamp(sticker.xPos, -hull.Width, hull.Width);
            sticker.yPos = (float)Math.Clamp(sticker.yPos, -hull.Height, hull.Height);
        }
        ship.UsedStickers = stickers;
        return new(player.Save(ship));
    }

    private static List<OvSticker> Read(string text)
    {
        try
        {
            List<OvSticker> stickers = OvSticker.Parse(text);
            if (stickers.TrueForAll(static sticker => float.IsFinite(sticker.xPos + sticker.yPos + sticker.Scale))) return stickers;
        }
        catch (Exception error) when (error is FormatException or OverflowException) { }
        throw new Refusal("Nobody can tell where these stickers belong.");
    }

    private static OvShip Paintable(Player player, int shipId) => player.All<OvResearch>().CanPaint()
        ? player.Get<OvShip>(shipId) : throw new Refusal("Your laboratory doesn't know about paint yet.");
}
