using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Missiles;

/// <summary>A shot in flight. The object flies again later, as another shot.</summary>
public abstract class MissileEntity : GameEntity
{
    /// <summary>
    /// The frames in a second: designs give the speed of long-distance missiles by the second, that of all others by the frame.
    /// </summary>
    private const int LongDistanceFactor = 40;

    private BattleReport.ShipReport.MissileReport? _missileReport;

    [Sync] public MissileDesign? missileDesign;

    /// <summary>Null for a craft's shot.</summary>
    [Sync] public RoomBattleEntity? firingRoom;

    [Sync] public TargetType targetType;
    [Sync] public RoomBattleEntity? targetRoom;
    [Sync] public CraftInterface? targetCraft;

    /// <summary>The number of the shot in its volley, from 1.</summary>
    [NoSync] public int shotInVolley;

    [NoSync] public Skin? missileSkin;

    /// <summary>Factors of its damage.</summary>
    [Sync] public double bonusDamage = 1, hitDamageMod = 1;

    /// <summary>Where the missile leaves the launcher.</summary>
    [Sync] public Vector2Double shootStartLocation;

    /// <summary>Where its flight is seen to end.</summary>
    [NoSync] public Vector2Double shootTargetLocation;

    /// <summary>Frames since its launch.</summary>
    [Sync] public int frameCounter;

    /// <summary>The frame in which it was last given back.</summary>
    [NoSync] public int lastUseFrame;

    /// <summary>The places from which and to which it was sent, on the ships.</summary>
    [Sync] protected Vector2Double recordStartLocalPosition, recordTargetLocalPosition;

    [Sync] protected int speed;

    public override bool IsAlive { get; set; } = true;

    public Vector2Double TargetLocation => recordTargetLocalPosition;

    /// <summary>What it does to a room. To a shield it is <see cref="ShieldDamage"/>.</summary>
    public Damage Damage => Damage.Of(missileDesign!, bonusDamage * hitDamageMod, targetRoom?.shipEntity?.OvShip?.MaxHp ?? 0);

    // The damage to a room's systems, in hundredths.
    public int SystemDamage => Damage.System;
    public int ShieldDamage => BattleMath.Hundredths(missileDesign!.ShieldDamage * (bonusDamage * hitDamageMod));

    /// <summary>Null when nobody keeps a report.</summary>
    public BattleReport.ShipReport.MissileReport? MissileReport =>
        _missileReport ??= ShipBattleEntity?.OvBattleShip?.ShipReport?.missileReports.GetValueOrDefault(Id);

    /// <summary>Its speed in flight, as its design is now.</summary>
    protected int DesignSpeed =>
        missileDesign is not { } design ? 0
        : design.MissileType == MissileType.LongDistanceMissile ? design.Speed / LongDistanceFactor : design.Speed;

    /// <summary>A launcher may use it for that kind of flight.</summary>
    public abstract bool Flies(FlightType flight);

    /// <summary>Shoots from a room.</summary>
    public virtual void ShootFrom(Vector2Double startPosition, Vector2Double targetPosition)
    {
        speed = DesignSpeed;
        recordStartLocalPosition = startPosition;
        recordTargetLocalPosition = targetPosition;
    }

    // The places of a craft's shot.
    public void SetStartLocation(Vector2Double location) => recordStartLocalPosition = location;
    public void SetTargetLocation(Vector2Double location) => recordTargetLocalPosition = location;

    public override void RunNextFrame()
    {
        RunActions();
        frameCounter++;
    }

    /// <summary>Draws from the battle's chance. Lasers are never evaded.</summary>
    public bool ShouldDodge() => missileDesign is { MissileType: not MissileType.Laser } design && targetRoom?.ShipBattleEntity is { } ship
        && ship.RunEvasion(hitDamageMod * design.ShieldDamage);

    /// <summary>Ends the missile's life. What is still seen of it is the view's.</summary>
    public void RemoveAndCleanup()
    {
        firingRoom?.HandleRemovedMissile(this);
        Battle.View.Gone(this);
        Battle.missiles.Return(this, Battle.currentFrame);
    }

    /// <summary>Forgets the last flight, for the next one.</summary>
    internal void Renew()
    {
        _missileReport = null;
        firingRoom = null;
        targetType = TargetType.None;
        targetRoom = null;
        targetCraft = null;
        missileSkin = null;
        bonusDamage = 1;
        hitDamageMod = 1;
        frameCounter = 0;
        PauseCount = 0;
        InvulnerableCount = 0;
        DisableCount = 0;
        shootStartLocation = default;
        shootTargetLocation = default;
        recordStartLocalPosition = default;
        recordTargetLocalPosition = default;
    }

    /// <summary>Where a shot leaves its room, on the way to the target. Some kinds of shot reckon in single precision.</summary>
    protected Vector2Double Muzzle(Vector2Double start, Vector2Double end, bool inSinglePrecision)
    {
        const double reach = Grid.GRID_WIDTH * 1.3;
        if (firingRoom?.RoomDesign is not { } design) return start;
        double angle = SlopeAngle(end - start);
        double side = start.x < end.x ? 0.5 : -0.5;
        double across = reach * design.Columns * side;
        double up = reach * design.Rows * side;
        if (!inSinglePrecision) return start + new Vector2Double(BattleMath.Cos(angle) * across, BattleMath.Sin(angle) * up);
        float rounded = (float)angle;
        return start + new Vector2Double((float)BattleMath.Cos(rounded) * (float)across, (float)BattleMath.Sin(rounded) * (float)up);
    }

    /// <summary>The slope between a quarter turn down and one up; 0 without a way.</summary>
    protected static double SlopeAngle(Vector2Double way) =>
        way is { x: 0, y: 0 } ? 0 : way.x < 0 ? BattleMath.Atan2(-way.y, -way.x) : BattleMath.Atan2(way.y, way.x);
}
