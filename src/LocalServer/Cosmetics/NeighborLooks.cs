using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Made-up captains have a taste, too: each paints, wraps and decorates their ship in a way that stays theirs.</summary>
internal static class NeighborLooks
{
    private const int MostStickers = 3, Tries = 20;

    /// <summary>Half the side of a sticker.</summary>
    private const float HalfSticker = 16;

    public static void Paint(World world, int captainId, OvShip ship, OvMainRoom[] rooms)
    {
        // A third is proud of the yard's own colors.
        if (Draw(3, 0) > 0) ship.HueValue = Draw(20, 1) / 20f;
        ship.SaturationValue = Draw(5, 2) / -10f;
        if (Draw(5, 3) == 0) ship.SkinItemDesignId = Any(Designs(ItemSubType.ShipSkin), 4).ItemDesignId;

        // Captains who draw stickers wear their own.
        ItemDesign[] stickers = Designs(ItemSubType.Sticker);
        ItemDesign[] own = [.. stickers.Where(sticker =>
            world.Tables.Find<Skin>(sticker.ModuleArgument) is { } skin
            && world.Tables.Find<SkinSet>(skin.SkinSetId)?.SkinSetMetadata?.CreatorUserId == captainId)];
        OvMainRoom[] onHull = [.. rooms.Where(static room => room.RoomStatus != RoomStatus.Inventory
            && room.RoomDesign?.HasExterior == true)];
        ship.UsedStickers = [.. Enumerable.Range(5, Draw(MostStickers + 1, 5))
            .Select(number => Enumerable.Range(0, Tries).Select(turn => Place(number, 3 * turn)).FirstOrDefault(IsSeen))
            .OfType<OvSticker>()];

        OvSticker Place(int number, int turn) => new()
        {
            ItemDesign = Any(own.Length > 0 ? own : stickers, number),
            xPos = (Draw(100, number, turn + 1) - 50) * (float)ship.Geometry.Width / 150,
            yPos = (Draw(100, number, turn + 2) - 50) * (float)ship.Geometry.Height / 150,
        };

        // What rooms have on the hull lies over the stickers.
        bool IsSeen(OvSticker sticker) => !Array.Exists(onHull, room =>
        {
            Vector2Double middle = ship.Geometry.CenterOf(room.Cells);
            return Math.Abs(sticker.xPos - middle.x) < HalfSticker + room.Cells.Columns * ShipGeometry.CellSize / 2.0
                && Math.Abs(sticker.yPos - middle.y) < HalfSticker + room.Cells.Rows * ShipGeometry.CellSize / 2.0;
        });

        ItemDesign[] Designs(ItemSubType kind) => [.. world.Tables.All<ItemDesign>().Where(design => design.ItemSubType == kind)];
        ItemDesign Any(ItemDesign[] designs, int question) => designs[Draw(designs.Length, question)];
        int Draw(int count, int question, int part = 0) => Almanac.Draw(count, captainId, question, part);
    }
}
