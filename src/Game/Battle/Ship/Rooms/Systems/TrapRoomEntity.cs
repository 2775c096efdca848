using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Harms the enemy crew in it: as soon as it sees one, and then also those whom it doesn't see.</summary>
public sealed class TrapRoomEntity : ReloadRoomEntity
{
    protected override bool CanDo
    {
        get
        {
            if (!base.CanDo) return false;
            foreach (CharacterBattleEntity member in enemyCharactersInRoom)
                if (member is { IsAlive: true, Cloaking: false }) return true;
            return false;
        }
    }

    protected override void RoomAction()
    {
        base.RoomAction();
        using ListStack<CharacterBattleEntity>.Loan intruders = Battle.CrewLists.Lend(enemyCharactersInRoom);
        foreach (CharacterBattleEntity member in intruders)
            if (member.IsAlive) member.TakeDamage(this, BattleMath.Hundredths(RoomDesign.Capacity));
        Battle.View.Sound("LightSaber.ogg", this);
    }
}
