/*
 * Extends the weapon room with one craft, null when none is set.
 */
namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Shoots at crafts.</summary>
public sealed class AntiCraftRoomEntity : WeaponRoomEntity
{
    public CraftInterface? targetCraft;
}
