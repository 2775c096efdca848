using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Made-up captains have a taste, too: each paints, wraps and decorates their ship in a way that stays theirs.</summary>
internal static class NeighborLooks
{
    private const int MostStickers = 3;

    public static void Paint(World world, int captainId, OvShip ship)
    {
        // A third is proud of the yard's own colors.
        if (Draw(3, 0) > 0) ship.HueValue = Draw(20, 1) / 20f;
        ship.SaturationValue = Draw(5, 2) / -10f;
        if (Draw(5, 3) == 0) ship.SkinItemDesignId = Any(Designs(ItemSubType.ShipSkin), 4).ItemDesignId;

        // Captains who draw stickers wear their own.
        ItemDesign[] stickers = Designs(ItemSubType.Sticker);
        ItemDesign[] own = [.. stickers.Where(sticker =>
            world.Tables.Find<Skin>(sticker.ModuleArgument) is { } skin
            && world.Tables.Find<SkinSet>(skin.SkinSetId)?.GetUGCCreatedByUserId() == captainId)];
        ship.UsedStickers = [.. Enumerable.Range(5, Draw(MostStickers + 1, 5)).Select(number => new OvSticker
        {
            ItemDesign = Any(own.Length > 0 ? own : stickers, number),
            xPos = (Draw(100, number, 1) - 50) * (float)ship.Geometry.Width / 150,
            yPos = (Draw(100, number, 2) - 50) * (float)ship.Geometry.Height / 150,
            Scale = 1 + Draw(3, number, 3) / 2f,
        })];

        ItemDesign[] Designs(ItemSubType kind) => [.. world.Tables.All<ItemDesign>().Where(design => design.ItemSubType == kind)];
        ItemDesign Any(ItemDesign[] designs, int question) => designs[Draw(designs.Length, question)];
        int Draw(int count, int question, int part = 0) => Almanac.Draw(count, captainId, question, part);
    }
}
