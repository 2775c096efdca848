using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Home.Crew;

public static class ShipCrew
{
    extension(ShipEntity ship)
    {
        /// <summary>Makes the crew that is in the rooms, but for those who are there already. Ends before it returns.</summary>
        public void InitializeCrew(CharacterManager.CrewButtonClickDelegate? del, Action? endDel)
        {
            EntityCategory category = ship.ShipBattleEntity == null ? EntityCategory.Main : EntityCategory.Battle;
            foreach (OvCharacter member in ship.OvShip?.Characters ?? [])
            {
                if (member.RoomId == 0 || member.ShipId != ship.OvShip!.ShipId
                    || ship.characterEntities.Exists(held => held.Id == member.CharacterId)
                    || ship.roomEntities.Find(room => room.Id == member.RoomId) is not { } room) continue;
                CharacterEntity entity = CharacterManager.Instance.CreateCrew(category, ship, room, member, del, showsStats: false);
                ship.InitializeInRoom(member, entity);
                entity.InitializeAnimation();
            }
            endDel?.Invoke();
        }
    }
}
