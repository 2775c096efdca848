using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>Who may stand where, in words for the player. A room has a seat for each of its columns.</summary>
public static class CrewPlaces
{
    /// <summary>None when the member may go into the room.</summary>
    public static string? Refuse(OvMainShip ship, OvCharacter member, OvRoom room)
    {
        Lookups game = Lookups.Current.Of(ship);
        int seats = room.RoomDesign?.Columns ?? 0;
        if (ship.Characters.Count(other => other.RoomId == room.RoomId && other.CharacterId != member.CharacterId) >= seats)
            return game.Translate("You can only put {0} characters in this room!", seats);
        // Whoever is aboard has a bed already, and lent crew brings its own.
        bool needsBed = member.RoomId == 0 && (game.IsAtStarbase || member.OwnerShipId == ship.ShipId) && game.CurrentUser?.UserType != UserType.Mission;
        return needsBed && ship.TotalOwnedCrewOnShip >= ship.CrewCapacity
            ? game.Translate("You don't have enough living space to accommodate this crew member. Build or Upgrade a bedroom to increase space.") : null;
    }

    /// <summary>Somebody of the player's own always keeps watch.</summary>
    public static string? RefuseToLeave(OvMainShip ship, OvCharacter member)
    {
        Lookups game = Lookups.Current.Of(ship);
        return !game.IsAtStarbase && member is { RoomId: not 0, IsOwnedByPlayer: true } && ship.TotalOwnedCrewOnShip == 1
            ? game.Translate("You need to keep at least one crew on your ship to keep it safe and running!") : null;
    }
}
