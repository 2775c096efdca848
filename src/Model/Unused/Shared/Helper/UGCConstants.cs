/*
 * Turns a room type into the size of its skin, in cells and in pixels. The table groups room types
 * by size, RoomTypeSize turns it round once into a lookup by type, and RoomTypeSizePixels
 * multiplies what it finds there. The table must stay above that property, because static
 * initializers run from top to bottom.
 */
using System.Collections.Frozen;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Helper;

/// <summary>What the skins that players make are measured by.</summary>
public static class UGCConstants
{
    /// <summary>The pixels of a grid cell.</summary>
    public const int roomChunkSize = 25;

    /// <summary>
    /// Name a room type in one row, as the lookup has one size for it.
    /// </summary>
    private static readonly ((int Columns, int Rows) Size, RoomType[] Rooms)[] sizes =
    [
        ((0, 0), [RoomType.None]),
        ((1, 1), [RoomType.Lift, RoomType.Wall, RoomType.Corridor, RoomType.Trap, RoomType.Hull]),
        ((2, 2), [RoomType.Android, RoomType.Printer, RoomType.Recycling, RoomType.AntiCraft, RoomType.Mineral, RoomType.Gas,
            RoomType.Medical, RoomType.Radar, RoomType.Training, RoomType.Supply]),
        ((3, 2), [RoomType.Laser, RoomType.Engine, RoomType.Bedroom, RoomType.Shield, RoomType.Storage, RoomType.Reactor, RoomType.Missile,
            RoomType.Teleport, RoomType.Command, RoomType.Research, RoomType.Council, RoomType.Stealth]),
        ((3, 3), [RoomType.Cannon]),
        ((4, 2), [RoomType.Bridge]),
        ((4, 3), [RoomType.SuperWeapon, RoomType.StationMissile]),
        ((5, 2), [RoomType.Carrier]),
    ];

    /// <summary>The sizes of rooms in cells. Other rooms can't have such a skin.</summary>
    public static FrozenDictionary<RoomType, (int Columns, int Rows)> RoomTypeSize { get; } =
        sizes.SelectMany(entry => entry.Rooms, (entry, room) => (room, entry.Size))
            .ToFrozenDictionary(entry => entry.room, entry => entry.Size);

    /// <summary>
    /// Throws KeyNotFoundException for a room type that the table lacks.
    /// </summary>
    public static (int Width, int Height) RoomTypeSizePixels(this RoomType roomType)
    {
        (int columns, int rows) = RoomTypeSize[roomType];
        // A Carrier of 5 by 2 cells gives 125 by 50 pixels.
        return (columns * roomChunkSize, rows * roomChunkSize);
    }
}
