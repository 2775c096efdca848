using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Crafts;

/// <summary>
/// A craft that a carrier launched: one ship, or some that fly as one. It flies to a point above or below the enemy, then circles
/// and shoots in turns; a kamikaze steers into its target. Its record has hit points in hundredths.
/// </summary>
public sealed partial class CraftEntity : GameEntity, CraftInterface
{
    [NoSync] private decimal _fireRate;
    [Sync] private int currentPartIndex;
    private BattleReport.ShipReport.CraftReport? _craftReport;

    [Sync] public OvCraft OvCraft { get; } = new();

    /// <summary>The ammunition from which the craft was made.</summary>
    [Sync] public OvBattleItem? item;

    /// <summary>Its shots wear what belongs to it.</summary>
    [NoSync] public Skin? skin;

    public readonly List<CraftPartEntity> craftParts = [];
    [Sync] public RoomBattleEntity? firingRoom, targetRoom;

    /// <summary>Odd squads fly on the other side of the enemy.</summary>
    [Sync] public int squadId;

    /// <summary>A factor of the damage of its shots.</summary>
    [Sync] public double bonusDamage = 1;

    /// <summary>The targets of the current volley.</summary>
    [Sync] public readonly List<RoomBattleEntity> targetedRooms = new(256);

    /// <summary>The frame in which it was last given back; 0 for never.</summary>
    [Sync] internal int lastUseFrame;

    /// <summary>One of the craft's parts was hit.</summary>
    [Sync] internal bool checkHp;

    public override GameEntityType GameEntityType => GameEntityType.Craft;
    public override int Id => OvCraft.CraftId;
    public CraftEntity HostEntity => this;
    [Sync] public bool InUse { get; set; }

    /// <summary>How many frames the craft still flies and fires at a third of its speed.</summary>
    [Sync] public int SlowCount { get; set; }

    public bool IsSlowed => SlowCount > 0;

    /// <summary>Whole points, as its design has them. All else that fights counts in hundredths, but for crafts and their parts.</summary>
    public override double Hp { get => OvCraft.Hp / 100; set => OvCraft.Hp = value * 100; }
    public override double MaxHp => Design.Hp * (double)Design.EntityCount;
    public override double StartingHp => MaxHp;
    public override int CurrentSpeed => BattleMath.Saturate(_moveRate);
    public override int MaxSpeed => BattleMath.Saturate(Design.FlightSpeed);

    public BattleReport.ShipReport.CraftReport? CraftReport =>
        _craftReport ??= ShipBattleEntity?.OvBattleShip?.ShipReport?.craftReports.GetValueOrDefault(Id);

    private CraftDesign Design => OvCraft.CraftDesign!;
    private bool IsKamikaze => Design.CraftAttackType == CraftAttackType.Kamikaze;
    private ShipBattleEntity TargetShip => targetRoom!.ShipBattleEntity!;

    /// <summary>Call it once the craft has its record, its room and its target.</summary>
    public void Initialize()
    {
        IsAlive = true;
        _craftReport = null;
        OvCraft.Hp = BattleMath.Hundredths(Design.Hp);
        OvCraft.Progress = 0;
        OvCraft.ArrivedFrame = 0;
        // Whoever asks before its first step would take it for a slowed one.
        _moveRate = Design.FlightSpeed;
        hasArrived = false;
        Position = firingRoom!.PositionInWorld;
        targetLocation = TargetShip.GetInnerCraftFlightPathMiddlePosition(squadId % 2 == 1 ? -1 : 1, Design.AttackDistance + Clearance);
        if (IsKamikaze) FacingAngle = HeadingTo(targetRoom!.PositionInWorld);
        ShipBattleEntity!.OvBattleShip?.ShipReport?.AddNewCraftReport(Id, Design.CraftName, firingRoom.Id);
        for (int i = 0; i < Math.Max(1, Design.EntityCount); i++)
        {
            CraftPartEntity part = Battle.crafts.Parts.Take();
            craftParts.Add(part);
            part.Initialize(this, i);
        }
        SpreadParts();
    }

    public override void RunTimers()
    {
        base.RunTimers();
        if (IsSlowed) SlowCount--;
    }

    public override void RunNextFrame()
    {
        if (!InUse) return;
        if (checkHp)
        {
            checkHp = false;
            // In whole points: once hit, a craft counts as nearly gone, and is gone with its last part.
            double left = 0;
            foreach (CraftPartEntity part in craftParts) left += part.Hp;
            SetHP(left);
        }
        if (IsAlive) RunActions();
    }

    public override void RunActions()
    {
        if (targetRoom == null) return;
        if (IsKamikaze) targetLocation = targetRoom.PositionInWorld;
        _fireRate = PowerModifiers * craftParts.Count / Math.Max(1, Design.Reload);
        _moveRate = Design.FlightSpeed;
        if (IsSlowed)
        {
            _fireRate /= 3;
            _moveRate /= 3;
        }
        ProgressReload();
        if (IsKamikaze) Dive();
        else if (hasArrived)
        {
            Position = GetPosition();
            BattleEvent();
        }
        else
        {
            FlyOut();
            if (Vector2Double.Distance(Position, targetRoom.PositionInWorld) <= Design.AttackRange) BattleEvent();
        }
    }

    public void HitByMissile(MissileEntity missile)
    {
        if (!IsInvulnerable)
        {
            double damage = missile.SystemDamage;
            double dealt = Math.Min(OvCraft.Hp, damage);
            CraftReport?.damageHp += dealt;
            Battle.View.Damaged(this, dealt);
            SetHP(OvCraft.Hp - damage);
        }
        AffectedByEMP(missile.missileDesign!.EMPLength);
    }

    /// <summary>A pulse slows it down.</summary>
    public void AffectedByEMP(int length)
    {
        if (!IsInvulnerable && SlowCount < length) SlowCount = length;
    }

    public override void SetHP(double newHP)
    {
        if (newHP > 0) OvCraft.Hp = newHP;
        else if (IsAlive) Die();
    }

    public void RemoveCraftPart(CraftPartEntity part)
    {
        int place = craftParts.IndexOf(part);
        if (place < 0) return;
        if (place >= 1 && currentPartIndex >= place) currentPartIndex--;
        craftParts.RemoveAt(place);
        if (craftParts.Count >= 2) SpreadParts();
    }

    public override void StopWorking()
    {
        foreach (CraftPartEntity part in craftParts) part.ResetActivation();
    }

    public override void AddTo(ref StateHash state)
    {
        base.AddTo(ref state);
        foreach (CraftPartEntity part in craftParts) part.AddTo(ref state);
    }

    /// <summary>How much of its carrier's power makes it reload.</summary>
    private decimal PowerModifiers
    {
        get
        {
            BattleRules rules = Battle.Rules;
            double share = firingRoom is { MaxHp: > 0 } carrier ? carrier.AssignedPower / (carrier.MaxHp / 100) : 0;
            return (decimal)(rules.MinCraftReloadPowerMod + share * (rules.MaxCraftReloadPowerMod - rules.MinCraftReloadPowerMod));
        }
    }

    private void ProgressReload()
    {
        if (craftParts.Count == 0 || TargetShip.Cloaking) return;
        OvCraft.Progress += _fireRate;
        if (OvCraft.Progress >= 1) CurrentPart.SetAttackReady();
    }

    /// <summary>The parts shoot in turns.</summary>
    private void BattleEvent()
    {
        if (craftParts.Count == 0) return;
        CurrentPart.BattleEvent();
        if (++currentPartIndex >= craftParts.Count) currentPartIndex = 0;
    }

    private CraftPartEntity CurrentPart
    {
        get
        {
            if (currentPartIndex >= craftParts.Count) currentPartIndex = 0;
            return craftParts[currentPartIndex];
        }
    }

    private void Die()
    {
        OvCraft.Hp = 0;
        IsAlive = false;
        Battle.CraftDie(this);
        CraftReport?.isDestroyed = true;
        if (item?.ItemReport is { } used)
        {
            used.quantityUsed++;
            firingRoom?.Room.RoomReport?.craftsUsed += 1;
        }
        craftParts.Clear();
        currentPartIndex = 0;
        OvCraft.Progress = 0;
        OvCraft.ArrivedFrame = 0;
        Battle.crafts.Return(this, Battle.currentFrame);
    }

    private void SpreadParts()
    {
        SpriteDesign? picture = Design.Sprite;
        float distance = craftParts.Count > 1 && picture != null
            ? MathF.Sqrt(picture.Width * picture.Width + picture.Height * picture.Height) * 0.5f : 0;
        float angle = 0;
        foreach (CraftPartEntity part in craftParts)
        {
            part.offsetAngle = angle;
            part.offsetDistance = distance;
            angle += 360f / craftParts.Count;
        }
    }
}
