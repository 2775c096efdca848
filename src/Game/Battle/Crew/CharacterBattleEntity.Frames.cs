/*
 * Runs a crew member through a frame: hazards, passive effects and timers have their own entry
 * points, and RunNextFrame does the deliberate acts. That one first takes up a postponed
 * destination, then obeys the orders of this frame, lets the AI decide, moves or acts, and at last
 * greets new enemies. Timers run for the dead and the paused too, while RunNextFrame passes them
 * over. The action counter is shared by BeginAction, which restarts it, and RunActions, which
 * counts it up to the cooldown.
 */
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Battle.Crew;

/// <summary>What the member does in each frame.</summary>
public sealed partial class CharacterBattleEntity
{
    /// <summary>Whom it has met. It is the room's own list: who joins it later counts as met.</summary>
    [Sync] private List<CharacterBattleEntity> lastEncounteredEnemies = [];

    /// <summary>Orders of a kind that are still passed over in this frame.</summary>
    [NoSync] private int skipTargetCommands, skipAbilityCommands;

    private int AttackCooldown => HasBloodlust ? ACTION_FRAME / 2 : ACTION_FRAME;

    public override void ApplyHazard(OvBattle battle)
    {
        BattleRules rules = Battle.Rules;
        // The Id goes into the draw, unlike the draw for collections. Adding 1 makes even a draw
        // of 0 fail at a chance of 0.
        if (rules.HazardType == HazardType.Freeze
            && Battle.GetRandomNumberWithCurrentFrame(100, Id, 0) + 1 <= rules.HazardChance)
            PauseCount = Math.Max(PauseCount, rules.HazardArgument);
    }

    public override void PassiveStatusCheck()
    {
        if (!IsAlive || Character is not { IsAvailable: true }) return;
        bool isSecond = Battle.currentFrame % BattleFrameController.FRAME_SIZE == 0;
        if (isSecond && PoisonCount > 0) PoisonDamage();
        if (SpecialUsed && Character.Level >= CrewLevels.FirstAbility) DoAbilityAura();
        // Asks for life again, because the poison above may have killed the member.
        if (isSecond && IsAlive) React(CollectionTriggerType.Constant, room: CurrentRoom);
        // Counted here and not in RunTimers, so it stands still while the member is dead or
        // unavailable.
        if (BloodlustCount > 0) BloodlustCount--;
    }

    public override void RunTimers()
    {
        if (DisableCount > 0) DisableCount--;
        if (StunCount > 0) StunCount--;
        if (PauseCount > 0) PauseCount--;
        if (OvBattleCharacter is { _damageReductionTimeCount: > 0 } record) record._damageReductionTimeCount--;
        // The setter does more than store: reaching 0 aboard the enemy's ship triggers the modules
        // of the room.
        if (InvulnerableCount > 0) InvulnerableCount--;
        if (PhaseShiftCount > 0) PhaseShiftCount--;
        if (CloakingFrame > 0) CloakingFrame--;
        // Has to run for a dead member, whom it brings back. It acts only on the step from 1 to 0,
        // so a timer resting at 0 does nothing.
        if (reviveTimer > 0 && --reviveTimer == 0) Resurrect();
        if (refreshAbilityTimer > 0 && --refreshAbilityTimer == 0) RefreshSuperPower();
    }

    public override void RunCommands()
    {
        if (!IsAlive || Character is not { IsAvailable: true }) return;
        for (int i = 0; i < Commands.Count; i++)
        {
            // The frame must match exactly; an order whose frame has gone by is not made up for
            // here.
            if (Commands[i].Frame != Battle.currentFrame) continue;
            Battle.View.Say(this, CrewReply.Silence);
            RunCommand(Commands[i]);
        }
    }

    public override void RunCommand(OvCommand psCommand)
    {
        // Only sets a flag; RunActions comes to CheckUsePower later in the frame.
        if (psCommand.CommandType == BattleCommandType.UseSpecialPower) isManualUsePower = true;
        else if (psCommand.CommandType != BattleCommandType.SetTarget) return;
        else if (psCommand.target is RoomBattleEntity room) ObeyMoveCommand(room);
        else FollowOwnOrders();
    }

    public override void RunNextFrame()
    {
        if (!IsAlive || IsPaused || Character is not { IsAvailable: true }) return;
        if (Battle.currentFrame == 1) React(CollectionTriggerType.Start);
        if (weaponResetFrameTimer > 0) weaponResetFrameTimer--;
        if (preferredTargetRoom is { } next) TakeUp(next);
        else if (preferredTargetGrid is { } cell)
        {
            // The cell counts only if it lies in the room the member is heading for, and is
            // forgotten either way.
            if (TargetRoom != null && cell.RoomEntity == TargetRoom) GoToGrid(cell);
            preferredTargetGrid = null;
        }
        if (Path.Count == 0) BeginAction();
        skipTargetCommands = 0;
        skipAbilityCommands = 0;
        RunCommands();
        AICheck();
        RunActions();
        MeetEnemies();
    }

    public override void RunActions()
    {
        // A standing member stays to fight an enemy it can attack, but one already moving goes on.
        // After a teleport it skips one frame of movement.
        if (!isWaitingLift && !justTeleported && (IsMoving || !CurrentRoomHasAttackableEnemy)) Move();
        justTeleported = false;
        CheckUsePower();
        // The counter comes last in the condition, so it rises only in frames when the member is
        // in place or in combat. With a cooldown of 40, the fortieth such frame acts.
        if (Status is CharacterStatus.Action or CharacterStatus.Attack && (currentGrid == targetGrid || InCombat)
            && ++actionCounter >= AttackCooldown)
        {
            Status = CharacterStatus.Attack;
            currentShip?.CharacterDoAction(this);
            weaponResetFrameTimer = AttackCooldown / 2;
            actionCounter = 0;
        }
        // Whoever leaves a lift starts the cooldown from nothing.
        if (isWaitingLift) actionCounter = 0;
    }

    /// <summary>
    /// A twenty-fifth of the maximum, but at least FRAME_SIZE: a maximum of 5000 gives 200 if
    /// FRAME_SIZE is no larger.
    /// </summary>
    public void RegenerateStamina() => Stamina += Math.Max(BattleFrameController.FRAME_SIZE, MaxStamina / 25);

    /// <summary>
    /// Goes where it couldn't go before, unless others have filled that room meanwhile. Whoever is called home waits for a place.
    /// </summary>
    private void TakeUp(RoomBattleEntity room)
    {
        if (room.HasPlaceFor(this) || (IsOnAnotherShip && room.OwnerId == OwnerId))
        {
            GoToRoom(room);
            return;
        }
        Battle.View.Say(this, CrewReply.RoomIsFull);
        FollowOwnOrders();
        // Cleared last, so that a room chosen during FollowOwnOrders would be dropped as well.
        preferredTargetRoom = null;
    }

    private void BeginAction()
    {
        // Without this check the counter would restart in each frame with an empty path, and never
        // reach the cooldown.
        if (Status == CharacterStatus.Action) return;
        Status = CharacterStatus.Action;
        actionCounter = 0;
    }

    private void MeetEnemies()
    {
        if (CurrentRoom is not { } room) return;
        // The lists are named from the side of the room's ship, so aboard the enemy's ship the
        // friendly ones are the foes.
        List<CharacterBattleEntity> enemies = IsOnAnotherShip ? room.friendlyCharactersInRoom : room.enemyCharactersInRoom;
        // Compares the lists themselves, not their contents: the same list means the member is
        // still in that room.
        if (enemies != lastEncounteredEnemies && enemies.Count > 0)
        {
            using ListStack<CharacterBattleEntity>.Loan met = Battle.CrewLists.Lend(enemies);
            // An earlier answer may have killed somebody further on in the list, hence the check
            // for life.
            foreach (CharacterBattleEntity enemy in met)
                if (enemy.IsAlive && !lastEncounteredEnemies.Contains(enemy)) React(CollectionTriggerType.EnemyEncounter, target: enemy);
        }
        // Kept even when empty, so an enemy who walks in later sets nothing off.
        lastEncounteredEnemies = enemies;
    }
}
