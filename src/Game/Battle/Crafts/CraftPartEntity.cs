/*
 * Fires and takes damage for a single ship of a craft, while the CraftEntity holds the list and
 * gives out the turns. The craft calls SetAttackReady when its reload is full, which loads a
 * volley, and BattleEvent at the part's turn, which waits, charges or shoots. Damage ends in
 * SetHP, which sets checkHp so that the craft adds up what is left in its next frame. Initialize
 * must come first, since position, hit points and missile are read through HostEntity.
 */
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Crafts;

/// <summary>One of the ships of a craft. They fly in a ring, and each has hit points of its own, in whole ones.</summary>
public sealed class CraftPartEntity : GameEntity, CraftInterface
{
    [Sync] private int lastAttackFrame, shotsInVolley;

    /// <summary>Shots that it has still to fire.</summary>
    [Sync] internal int volley;

    [Sync] private bool _isActivating;
    [Sync] private int activateDelay;

    /// <summary>The part's place in the ring, in degrees and in pixels from the middle.</summary>
    public float offsetAngle, offsetDistance;

    [Sync] public CraftEntity? HostEntity { get; set; }

    public override GameEntityType GameEntityType => GameEntityType.Craft;
    public override bool IsAlive { get; set; } = true;
    public override double Hp { get; set; }
    public override double MaxHp => HostEntity?.OvCraft.CraftDesign?.Hp ?? 0;

    public override Vector2Double Position
    {
        get => Vector2Double.GetPositionOffsetByAngle(HostEntity!.Position, offsetAngle, offsetDistance);
        set { }
    }

    private MissileDesign? MissileDesign => HostEntity?.OvCraft.CraftDesign?.MissileDesign;

    public void Initialize(CraftEntity host, int id)
    {
        HostEntity = host;
        Id = id;
        shipEntity = host.shipEntity;
        IsAlive = true;
        // Needs HostEntity set above; without it MaxHp is 0.
        Hp = MaxHp;
        lastAttackFrame = 0;
        volley = 0;
        shotsInVolley = 0;
        ResetActivation();
    }

    public void SetAttackReady()
    {
        // The craft calls this in each frame while its reload is full, so a volley under way must
        // not be refilled.
        if (volley != 0) return;
        volley = Math.Max(1, MissileDesign?.Volley ?? 1);
        shotsInVolley = 0;
    }

    /// <summary>Fires when the craft may. A beam is charged first.</summary>
    public void BattleEvent()
    {
        // Counts the part's turns, not frames: with Speed 3, one turn starts the charge, three
        // count down and the fifth fires.
        if (activateDelay >= 1)
        {
            activateDelay--;
            return;
        }
        if (volley < 1 || MissileDesign is not { } missile || HostEntity is not { targetRoom: { } target } host) return;
        if (!_isActivating)
        {
            if (Battle.currentFrame - lastAttackFrame < missile.VolleyDelay) return;
            if (missile is { FlightType: FlightType.Immediate, Speed: > 0 })
            {
                _isActivating = true;
                activateDelay = missile.Speed;
                return;
            }
        }
        _isActivating = false;
        // With a VolleyDelay one shot leaves per turn, otherwise the whole volley at once.
        for (int shots = missile.VolleyDelay > 0 ? 1 : volley; shots > 0; shots--)
        {
            // While the enemy is cloaked nothing is taken from the volley.
            if (ShipBattleEntity is not { enemyShipEntity.Cloaking: false }) continue;
            shotsInVolley++;
            bool isLastDive = host.OvCraft.CraftDesign!.CraftAttackType == CraftAttackType.Kamikaze;
            // A kamikaze hits in proportion to its health: 3 of 4 points left give a factor of
            // 0.75.
            if (missile.Metadata is not { DisableFiring: true })
                Battle.AttackFromCraft(this, target, missile, shotsInVolley, isLastDive && MaxHp > 0 ? Hp / MaxHp : 1);
            volley--;
            host.CraftReport?.attacks += 1;
        }
        if (host.OvCraft.Progress >= 1) host.OvCraft.Progress = 0;
        lastAttackFrame = Battle.currentFrame;
    }

    public void KamikazeAttack()
    {
        volley = MissileDesign?.Volley ?? 0;
        BattleEvent();
        // Comes after the shot, whose damage depends on Hp.
        SetHP(0);
    }

    public void HitByMissile(MissileEntity missile)
    {
        if (HostEntity is not { IsInvulnerable: false } host) return;
        Battle.View.Damaged(this, missile.SystemDamage);
        host.AffectedByEMP(missile.missileDesign!.EMPLength);
        // From hundredths to whole points: 250 against 2 points left deals 2, reported as 200.
        double dealt = Math.Min(Hp, missile.SystemDamage / 100.0);
        SetHP(Hp - dealt);
        host.CraftReport?.damageHp += 100 * dealt;
    }

    public override void SetHP(double newHP)
    {
        Hp = Math.Max(0, newHP);
        HostEntity!.checkHp = true;
        // A part that is already dead stops here, so it leaves the craft only once.
        if (Hp > 0 || !IsAlive) return;
        HostEntity.RemoveCraftPart(this);
        IsAlive = false;
        Battle.CraftPartDie(this);
    }

    /// <summary>
    /// Drops a charge but keeps the volley, so a beam has to charge again.
    /// </summary>
    public void ResetActivation()
    {
        activateDelay = 0;
        _isActivating = false;
    }
}
