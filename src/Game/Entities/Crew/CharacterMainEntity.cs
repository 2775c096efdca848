using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member on the player's own ship.</summary>
public sealed partial class CharacterMainEntity : CharacterEntity
{
    public OvMainCharacter? OvMainCharacter => Character as OvMainCharacter;

    public override void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        base.RemoveDonatedCrew(destroy, teleportTarget);
        if (OvMainCharacter is { } record) (shipEntity?.OvShip as OvMainShip)?.OvMainCharacters.Remove(record);
    }
}
