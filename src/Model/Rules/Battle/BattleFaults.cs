using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>
/// Why nobody can fight a battle by its record. Game and server look
/// before it begins: then nothing has been paid, and nobody has left home.
/// </summary>
public static class BattleFaults
{
    /// <summary>The first fault; null when the battle can be fought.</summary>
    public static string? Of(OvBattle battle)
    {
        if (battle.AttackingOvShip is not { } attacker) return "The attacker has no ship.";
        if (battle.DefendingOvShip is not { } defender) return "The defender has no ship.";
        if (attacker.UserId == defender.UserId) return $"Both ships belong to the user {attacker.UserId}.";
        // Rooms and crew are found by their ids, whichever ship they are on.
        HashSet<int> rooms = [];
        HashSet<int> crew = [];
        return Of(attacker, rooms, crew) ?? Of(defender, rooms, crew) ?? OfCommands(battle.Commands);
    }

    private static string? Of(OvBattleShip ship, HashSet<int> rooms, HashSet<int> crew)
    {
        if (ship.ShipDesign is not { } design) return $"The ship {ship.ShipId} is of the unknown design {ship.ShipDesignId}.";
        if (ship.OvBattleRooms.Count == 0) return $"The ship {ship.ShipId} has no rooms.";
        ShipGeometry hull = new(design.Columns, design.Rows);
        foreach (OvBattleRoom room in ship.OvBattleRooms)
        {
            if (!rooms.Add(room.RoomId)) return $"Two rooms have the id {room.RoomId}.";
            if (room.RoomStatus == RoomStatus.Inventory) continue;
            if (room.RoomDesign == null) return $"The room {room.RoomId} is of the unknown design {room.RoomDesignId}.";
            if (!hull.Contains(room.Cells)) return $"The room {room.RoomId} is not on its ship.";
        }
        foreach (OvBattleCharacter member in ship.OvBattleCharacters)
        {
            if (!crew.Add(member.CharacterId)) return $"Two crew members have the id {member.CharacterId}.";
            if (member.CharacterDesign == null)
                return $"The crew member {member.CharacterId} is of the unknown design {member.CharacterDesignId}.";
        }
        return null;
    }

    private static string? OfCommands(string commands)
    {
        try
        {
            BattleCommands.Read(commands);
            return null;
        }
        catch (WireException error)
        {
            return error.Message;
        }
    }
}
