using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Battle.Crew;

/// <summary>The special power, which can be used once.</summary>
public sealed partial class CharacterBattleEntity
{
    public override bool SpecialUsed => usePowerFrame != 0 && Battle.currentFrame >= usePowerFrame;

    /// <summary>It would do something now. That shows on both ships, but not in a battle that is watched.</summary>
    public bool HasUseForPower => CurrentRoom != null && IsPowerReady && !Battle.Rules.IsReplay && Battle.CanCharacterCastSuperPower(this);

    /// <summary>The player may ask for it, and it would do something. Whoever can't move uses it as soon as they can.</summary>
    public bool CanUsePowerNow => touchAble && !isManualUsePower && Battle.battleRunning && CanUsePowerHere && HasUseForPower;

    /// <summary>The member's power takes it to the other ship, with or without a teleport.</summary>
    public bool CanBoardAtOnce => !IsOnAnotherShip && usePowerFrame == 0
        && Character is { Level: >= CrewLevels.FirstAbility, CharacterDesign.SpecialAbilityType: SpecialAbilityType.Teleport };

    /// <summary>
    /// The player wants it. It only gives the command: the power follows in the first frame that allows it, in the battle that is watched
    /// later as in this one.
    /// </summary>
    public void SuperPowerPressed()
    {
        if (Battle.battleRunning && touchAble && !(IsManualTargeting && SpecialUsed))
            Battle.AddCommand(this, TargetRoom, BattleCommandType.UseSpecialPower, 0, manual: true, updateServer: true);
    }

    /// <summary>Soon it can be used once more. False when it has not been used yet, or that is on its way already.</summary>
    internal bool WillHavePowerAgain()
    {
        if (refreshAbilityTimer > 0 || usePowerFrame <= 0 || usePowerFrame > Battle.currentFrame) return false;
        refreshAbilityTimer = ABILITY_REFRESH_DELAY;
        return true;
    }

    /// <summary>Most powers are for the room that the member goes to, and wait on the way there.</summary>
    private bool CanUsePowerHere => CurrentRoom == TargetRoom || Character?.CharacterDesign?.SpecialAbilityType
        is SpecialAbilityType.Invulnerability or SpecialAbilityType.HealSelfHp or SpecialAbilityType.Teleport
        or SpecialAbilityType.FireWalk;

    /// <summary>The ability can be used once more.</summary>
    private void RefreshSuperPower()
    {
        usePowerFrame = 0;
        Battle.View.Play("Skill_Fizzy", this);
    }

    private void CheckUsePower()
    {
        if (Character is not { CharacterDesign: not null } record || usePowerFrame != 0 || !CanUsePowerHere) return;
        if (!IsManualTargeting) SuperPowerAI(record.usePowerAICommands);
        if (isManualUsePower) CastSuperPower();
    }

    private void SuperPowerAI(List<BattleOrder> orders)
    {
        OrderWalk walk = new(Battle, orders, this, ref skipAbilityCommands);
        if (walk.MoveNext() && walk.Current.Action.ActionTypeParameterValue >= 1) CastSuperPower();
    }

    private void CastSuperPower()
    {
        if (Character is not { Level: >= CrewLevels.FirstAbility, CharacterDesign: { } design } record || usePowerFrame != 0) return;
        if (!Battle.CharacterCastSuperPower(this))
        {
            isManualUsePower = false;
            return;
        }
        // Whoever may use it again does so with half the strength.
        record.GainTempStats(EnhancementType.Ability, -record.currentStats.ABL / 2);
        if (isManualUsePower) IsManualTargeting = true;
        usePowerFrame = Battle.currentFrame;
        OvBattleCharacter?.CharacterReport?.abilityTriggered = true;
        Battle.View.UsedPower(this, design.SpecialAbilityType);
        React(CollectionTriggerType.AbilityUsed);
        if (CurrentRoom is not { } room) return;
        bool isOwnRoom = room.OwnerId == OwnerId;
        TellWitnesses(room.friendlyCharactersInRoom, isOwnRoom);
        TellWitnesses(room.enemyCharactersInRoom, !isOwnRoom);
    }

    private void TellWitnesses(List<CharacterBattleEntity> crew, bool areFriends)
    {
        using ListStack<CharacterBattleEntity>.Loan witnesses = Battle.CrewLists.Lend(crew);
        foreach (CharacterBattleEntity member in witnesses)
            if (member.IsAlive)
                member.React(areFriends ? CollectionTriggerType.FriendlyAbilityUsed : CollectionTriggerType.EnemyAbilityUsed, 0, this,
                    null);
    }

    /// <summary>Some powers last. Nobody burns down their own ship.</summary>
    private void DoAbilityAura()
    {
        if (IsOnAnotherShip && Character is { CharacterDesign.SpecialAbilityType: SpecialAbilityType.FireWalk } record)
            SetFireToRoom(BattleMath.Saturate(record.currentStats.ABL));
    }
}
