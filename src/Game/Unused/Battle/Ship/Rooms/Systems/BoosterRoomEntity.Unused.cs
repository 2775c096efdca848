/*
 * Writes the boost with at most one decimal: 12.0 as 12.
 */
namespace Orvane.Game.Battle.Ship.Rooms.Systems;

public sealed partial class BoosterRoomEntity
{
    public string DisplayedBoostValue => $"{BoostValue:0.#}";
}
