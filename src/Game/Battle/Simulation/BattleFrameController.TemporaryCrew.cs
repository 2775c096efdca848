/*
 * Makes a crew member in the middle of a battle: first the record, then the entity on top of it,
 * which is put in its room and given full health and stamina. Only then does it join the objects
 * that are stepped, at a place that depends on its side, and the view is told last.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Androids, and others who are there for this battle only.</summary>
public sealed partial class BattleFrameController
{
    /// <param name="item">An android's, which is used up when it falls.</param>
    public CharacterBattleEntity CreateTemporaryCrew(int id, RoomBattleEntity room, CharacterDesign design,
        ShipBattleEntity ship, int level, OvBattleItem? item = null)
    {
        // The date lies one day before the battle's own, so measured by that clock the member is
        // already available.
        OvBattleCharacter record = new()
        {
            CharacterId = id,
            AndroidItem = item,
            CharacterDesignId = design.CharacterDesignId,
            CharacterName = design.CharacterDesignName,
            RoomId = room.Id,
            AvailableDate = Rules.Date.AddDays(-1),
            ShipId = ship.OvShip!.ShipId,
            OwnerShipId = ship.OvShip.ShipId,
            Level = level,
        };
        record.SetShip(ship.OvShip);
        record.InitializeCharacter();
        ship.RegisterAndroidCharacter(record);
        ship.OvBattleShip?.ShipReport?.AddNewCharacterReport(record, isAndroid: true);

        CharacterBattleEntity member = new();
        member.SetCharacterEntity(ship, room, record);
        ship.characterEntities.Add(member);
        member.TakeNewActions(OrdersOf(design));
        // Asked before the member enters the room, and handed on to PlaceInRoom below.
        int place = room.GetCharacterPositionFromRoom(member, getTrue: false);
        room.CharacterEnter(member);
        room.CharacterTargeting(member);
        member.PlaceInRoom(room, place);
        member.delegateRoomEntity = room;
        member.OriginRoom = room;
        member.Status = CharacterStatus.Stand;
        member.Hp = member.MaxHp;
        member.Stamina = member.MaxStamina;
        AddAndroidObject(member);
        View.Joined(member);
        return member;
    }

    /// <summary>
    /// Sorted by index, so the orders don't depend on how the lookups happen to list them.
    /// </summary>
    private static IEnumerable<CharacterDesignAction> OrdersOf(CharacterDesign design) => Lookups.Current.ListOf<CharacterDesignAction>()
        .Where(order => order.CharacterDesignId == design.CharacterDesignId).OrderBy(static order => order.CharacterDesignActionIndex);

    /// <summary>
    /// The attacker's come after the attacker's crew, all others at the
    /// end. The place decides who acts first, so it is exactly this one.
    /// </summary>
    private void AddAndroidObject(CharacterBattleEntity member)
    {
        AddBattleObject(member, characterObjects);
        // In frame 1 and before, and for the defender's side, the end of the list is the right
        // place.
        if (currentFrame < 2 || member.shipEntity == defendingShipEntity) return;
        int attackers = 0;
        // The last entry is the new member itself and isn't counted.
        for (int i = 0; i < characterObjects.Count - 1; i++)
            if (characterObjects[i].shipEntity == attackingShipEntity) attackers++;
        // With 3 attackers and 4 defenders the list now has 8 entries: 4 is less than 7, so the
        // member moves from place 7 to place 3, right behind the attackers. With 3 attackers and 1
        // other, 4 is not less than 4, and it stays at the end.
        if (attackers == 0 || attackers + 1 >= characterObjects.Count - 1) return;
        characterObjects.RemoveAt(characterObjects.Count - 1);
        characterObjects.Insert(attackers, member);
    }
}
