using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Heals the crew in it.</summary>
public sealed class MedicalRoomEntity : ReloadRoomEntity
{
    protected override bool CanDo
    {
        get
        {
            if (!base.CanDo) return false;
            for (int i = 0; i < friendlyTargetingCharacters.Count; i++)
                if (IsPatient(friendlyTargetingCharacters[i]) && friendlyTargetingCharacters[i].Hp < friendlyTargetingCharacters[i].MaxHp)
                    return true;
            return false;
        }
    }

    /// <summary>The member lies here, and the room works.</summary>
    public bool Treats(CharacterBattleEntity member) =>
        AssignedPower > 0 && !IsHindered && member.OwnerId == OwnerId && IsPatient(member);

    protected override void RoomAction()
    {
        if (!HasWaited()) return;
        ActivateHealing();
        RoomActivated();
    }

    private void ActivateHealing()
    {
        for (int i = 0; i < friendlyTargetingCharacters.Count; i++)
        {
            CharacterBattleEntity member = friendlyTargetingCharacters[i];
            if (!IsPatient(member) || member.Hp >= member.MaxHp) continue;
            double before = member.Hp;
            member.Hp += Amount;
            Battle.View.Damaged(member, before - member.Hp);
            Battle.View.Acted(member, CrewDeed.Heal, member);
        }
    }

    /// <summary>A room that doesn't charge heals by its power instead.</summary>
    private int Amount
    {
        get
        {
            int whole = Math.Max(1, RoomDesign.Capacity);
            return RoomDesign.ReloadTime >= 1 || MaxHp == 0 ? whole
                : BattleMath.Saturate(
                    Room.ReloadModifier * whole * AssignedPower * BattleMath.RoundAway(CharacterBonus + 100, 1e5) / MaxHp);
        }
    }

    private bool IsPatient(CharacterBattleEntity member) => member.IsAlive && member.CurrentRoom == this;
}
