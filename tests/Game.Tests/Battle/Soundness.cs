using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle;

/// <summary>Whatever happens in a battle, power, hit points and crew add up after each frame.</summary>
internal static class Soundness
{
    /// <summary>Null for a battle in which all is as it should be.</summary>
    public static string? FaultOf(BattleFrameController fight)
    {
        Dictionary<CharacterBattleEntity, RoomBattleEntity> places = [];
        foreach (ShipBattleEntity ship in fight.shipObjects.Cast<ShipBattleEntity>())
        {
            int power = ship.TotalPowerAvailable;
            if (power < 0) return $"Less than no power is left in frame {fight.currentFrame}.";
            foreach (RoomBattleEntity room in ship.roomEntities.Cast<RoomBattleEntity>())
            {
                if (room.AssignedPower < 0) return $"The room {room.Id} has less than no power in frame {fight.currentFrame}.";
                if (room.Hp != room.Room!.SystemPower + room.Room.PowerGenerated)
                    return $"The room {room.Id} has {room.Hp} hit points in frame {fight.currentFrame}.";
                power += room.AssignedPower;
                foreach (CharacterBattleEntity member in room.friendlyCharactersInRoom.Concat(room.enemyCharactersInRoom))
                    if (!places.TryAdd(member, room)) return $"{member.Id} is in two rooms in frame {fight.currentFrame}.";
            }
            if (power > ship.TotalPowerGenerated) return $"More power than is made in frame {fight.currentFrame}.";
        }
        return fight.characterObjects.Cast<CharacterBattleEntity>()
            .FirstOrDefault(member => member.IsAlive && places.GetValueOrDefault(member) != member.CurrentRoom) is { } lost
            ? $"{lost.Id} isn't where it stands in frame {fight.currentFrame}." : null;
    }
}
