using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Crew;

/// <summary>Damage, healing, death and return.</summary>
public sealed partial class CharacterBattleEntity
{
    /// <summary>How much less the next hits do, one entry for each.</summary>
    [Sync] private readonly Queue<(int Direct, double Share)> damageReductionQueue = new(8);

    [Sync] private int reviveTimer, refreshAbilityTimer;
    [Sync] private double reviveHpPercent;

    public override double Hp
    {
        get => Character?.Hp ?? 0;
        set
        {
            double before = Hp;
            double now = Math.Min(value, MaxHp);
            if (now > before && before > 0 && OvBattleCharacter?.CharacterReport is { } report) report.healedHp += now - before;
            SetHP(now);
        }
    }

    public override int StunCount { get; set => field = value < 0 ? field : value; }
    public override int PauseCount { get; set => field = value < 0 ? field : value; }
    public override int BloodlustCount { get; set; }
    public override int PhaseShiftCount { get; set; }

    /// <summary>When this ends aboard the enemy's ship, the member sets off what is in the room.</summary>
    public override int InvulnerableCount
    {
        get;
        set
        {
            if (value <= 0 && field >= 1 && IsOnAnotherShip) CurrentRoom?.TriggerModules(this);
            field = value;
        }
    }

    public override int CloakingFrame
    {
        get;
        set
        {
            if (field == 0 && value > 0) Battle.View.Sound("CloakingRiser.ogg", this);
            else if (field != 0 && value == 0) Battle.View.Sound("Cloaking.ogg", this);
            field = Math.Max(value, 0);
        }
    }

    /// <summary>Answers the damage that it was meant to take, 0 for somebody whom it can't hurt.</summary>
    public double TakeDamage(double damage)
    {
        if (!IsAlive || IsInvulnerable)
        {
            Battle.View.Damaged(this, 0);
            return 0;
        }
        (int direct, double share) = damageReductionQueue.TryDequeue(out (int, double) reduction) ? reduction : default;
        if (share >= 1 && direct < damage)
        {
            Battle.View.Damaged(this, 0);
            return 0;
        }
        // A reduction by more than the hit heals.
        double amount = Math.Min(Hp, (1 - share) * damage * (1 - (OvBattleCharacter?.DamageReduction ?? 0)) - direct);
        Hp -= amount;
        if (amount != 0) Battle.View.Damaged(this, amount);
        OvBattleCharacter?.CharacterReport?.damageHp += Math.Max(0, amount);
        return damage;
    }

    /// <summary>Damage by somebody. The member's collection may answer it, the attacker's a kill.</summary>
    public double TakeDamage(GameEntity? source, double damage)
    {
        if (!IsAlive) return 0;
        CharacterBattleEntity? attacker = source as CharacterBattleEntity;
        double result = TakeDamage(damage);
        React(CollectionTriggerType.DamageTaken, result, attacker);
        if (result > 0 && attacker != null) React(CollectionTriggerType.TakeCrewDamage, result, attacker);
        if (!IsAlive) attacker?.React(CollectionTriggerType.Kill);
        return result;
    }

    public void TakeFireDamage(int damage, GameEntity? source)
    {
        if (!IsAlive || IsInvulnerable || IsPhaseShifted || UsesPrevention()) return;
        if (React(CollectionTriggerType.TakeFireDamage, damage, source as CharacterBattleEntity)
            && Enhancement == EnhancementType.PreventStatusSkill) return;
        TakeDamage(damage * (100 - BattleMath.Saturate(Character!.currentStats.RST)) / 100);
    }

    public void TakeStunEffect(int stunFrame, GameEntity? source, bool ignoreCollection)
    {
        if (StunCount < stunFrame && Suffers(ref stunFrame, source, ignoreCollection)) StunCount = Math.Max(StunCount, stunFrame);
    }

    public void TakeFreezeEffect(int freezeFrame, GameEntity? source, bool ignoreCollection)
    {
        if (PauseCount < freezeFrame && Suffers(ref freezeFrame, source, ignoreCollection)) PauseCount = Math.Max(PauseCount, freezeFrame);
    }

    public void ReceiveHealing(double hpRestored, GameEntity? source)
    {
        Recover(hpRestored);
        React(CollectionTriggerType.HealingReceived, 0, source as CharacterBattleEntity);
    }

    /// <summary>Gets better without anybody's care, which no collection answers.</summary>
    internal void Recover(double hpRestored)
    {
        double before = Hp;
        Hp = Math.Min(MaxHp, before + hpRestored);
        if (Hp != before) Battle.View.Damaged(this, before - Hp);
    }

    /// <summary>The next hits do less: by points, and by percent.</summary>
    public void AddDamageReductionToQueue(int direct, double modifier, int instances)
    {
        for (int i = 0; i < instances; i++) damageReductionQueue.Enqueue((direct, modifier / 100));
    }

    /// <summary>Whoever falls now stands up again in the next frame, with that share of their health.</summary>
    internal void RiseAgain(double share)
    {
        reviveTimer = REVIVE_DELAY;
        reviveHpPercent = share;
    }

    /// <summary>Sets the room on fire where it stands.</summary>
    public void SetFireToRoom(int fireLength) => CurrentRoom?.TakeBurningLength(fireLength, checkCap: false);

    /// <summary>At 0 the member may still be saved, by its own collection or by a friend in the room.</summary>
    public override void SetHP(double newHP)
    {
        if (Character is not { } record) return;
        if (newHP > 0)
        {
            record.Hp = newHP;
            return;
        }
        bool isSaved = React(CollectionTriggerType.Death, newHP, this) && Enhancement == EnhancementType.ResurrectSkill;
        if (CurrentRoom is { } room)
        {
            using ListStack<CharacterBattleEntity>.Loan friends = Battle.CrewLists.Lend(IsOnAnotherShip
                ? room.enemyCharactersInRoom : room.friendlyCharactersInRoom);
            foreach (CharacterBattleEntity friend in friends)
            {
                if (friend.Enhancement != EnhancementType.ResurrectSkill) friend.React(CollectionTriggerType.AllyDeath, newHP, this);
                else isSaved = isSaved || friend.React(CollectionTriggerType.AllyDeath, newHP, this);
            }
        }
        record.Hp = 0;
        // Those answers may have hurt the member once more: it dies once.
        if (!IsAlive) return;
        if (isSaved) CharacterTempDie();
        else CharacterDie();
    }

    public override void CharacterDie()
    {
        IsAlive = false;
        currentShip?.CharacterReleaseLift(this);
        delegateRoomEntity?.CharacterDeath(this);
        shipEntity?.CharacterDie(this);
        Path.Clear();
        Battle.View.Died(this);
        if (OvBattleCharacter is { } record)
        {
            record.CharacterReport?.isDead = true;
            if (record.AndroidItem?.ItemReport is { } item)
            {
                item.quantityUsed++;
                OriginRoom?.Room.RoomReport?.androidsUsed += 1;
            }
        }
    }

    internal EnhancementType Enhancement => Character?.CharacterDesign?.CollectionDesign?.EnhancementType ?? EnhancementType.None;

    /// <summary>A member who may rise again stays where it fell, and keeps its place.</summary>
    private void CharacterTempDie()
    {
        currentShip?.CharacterReleaseLift(this);
        IsAlive = false;
        StunCount = 0;
        PauseCount = 0;
        InvulnerableCount = 0;
        BloodlustCount = 0;
        PoisonCount = 0;
        PhaseShiftCount = 0;
        actionCounter = 0;
        Battle.View.Died(this);
    }

    private void Resurrect()
    {
        IsAlive = true;
        Hp = MaxHp * reviveHpPercent;
        Stamina = MaxStamina;
        StunCount = Math.Max(StunCount, REVIVE_STUN);
        Battle.View.Revived(this);
        if (IsOnAnotherShip) CurrentRoom?.TriggerModules(this);
    }

    /// <summary>Hurts a poisoned member once a second. The poison doesn't wear off by itself.</summary>
    private void PoisonDamage()
    {
        if (IsAlive && !IsInvulnerable) TakeDamage(PoisonCount / 2);
    }

    /// <summary>True when a stun or a freeze takes hold, and how long it then lasts.</summary>
    private bool Suffers(ref int frames, GameEntity? source, bool ignoreCollection)
    {
        if (IsInvulnerable || IsPhaseShifted || UsesPrevention()) return false;
        double changed = 0;
        if (ignoreCollection
            || !CheckCollectionAbility(CollectionTriggerType.Stun, ref changed, frames, source as CharacterBattleEntity, null)) return true;
        if (Enhancement == EnhancementType.PreventStatusSkill || IsInvulnerable || IsPhaseShifted) return false;
        frames = BattleMath.Saturate(changed);
        return true;
    }

    /// <summary>True when the member has something that keeps away the next bad thing.</summary>
    private bool UsesPrevention()
    {
        if (OvBattleCharacter is not { _preventStatusCount: >= 1 } record) return false;
        record._preventStatusCount--;
        return true;
    }
}
