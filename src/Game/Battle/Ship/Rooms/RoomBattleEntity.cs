using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// A room in a battle. What it does depends on its kind. Its hit points, its power and the power that it makes are in hundredths; the
/// power that it has been given, and that designs call the server's, is in whole units.
/// </summary>
public partial class RoomBattleEntity : RoomEntity
{
    /// <summary>How much of it the player sees: the progress in percent, and the power.</summary>
    [NoSync] public bool showProgress, showAssignedPower;

    /// <summary>The room charges, and shows how far it is.</summary>
    [NoSync] public bool reloadFunction;

    /// <summary>The room that it attacks, the one that it was told to attack, and the one that a hacker makes it attack.</summary>
    [Sync] public virtual RoomBattleEntity? TargetRoom { get; set; }

    [Sync] public RoomBattleEntity? DesiredTargetRoom { get; set; }
    [Sync] public RoomBattleEntity? ForcedTargetRoom { get; set; }

    /// <summary>Enemy weapons that aim at it.</summary>
    [NoSync] public int NumberOfTargetingRooms { get; set; }

    // In a battle there is always a record, and a design that everybody knows.
    [Sync] public new OvBattleRoom Room { get => (OvBattleRoom)base.Room!; set => base.Room = value; }
    public new RoomDesign RoomDesign => base.Room!.RoomDesign!;
    [Sync] public OvBattleItem? AmmoItem => Room.AmmoItem;

    public sealed override double Hp
    {
        get => Room.Hp;
        set
        {
            Room.Hp = value;
            if (ShipBattleEntity is { } ship) ship.RoomHpChanges++;
        }
    }

    public sealed override double MaxHp => Room.MaxHp;
    public sealed override double StartingHp => MaxHp;

    // The room's hit points as players read them, in whole points.
    public double VisualHp => Math.Max(Hp, 0) / 100;

    public sealed override int AssignedPower => Room.AssignedPower;
    public override int TotalPowerGenerated => Room.MaxPowerGeneratable / 100;
    public override double ReloadProgress => (double)Room.TotalProgress;
    public override double MaxReload => (double)Room.ComputedReloadTime;
    public override int CooldownTime => RoomDesign.CooldownTime;
    public override int TotalDefenceBonus => Room.TotalDefenceBonus;
    public override double DamageReduction => (1 - 100.0 / Math.Max(1, TotalDefenceBonus + 100)) * 100;
    public override int TypeInt => (int)RoomDesign.RoomType;
    public override int CategoryInt => (int)RoomDesign.CategoryType;

    /// <summary>Builders are not at it: only then it does anything, and crew have work there.</summary>
    public bool IsInService => Room.RoomStatus == RoomStatus.Normal;

    /// <summary>Neither broken nor protected.</summary>
    public bool CanFunction => InvulnerableCount < 1 && DisableCount < 1;

    /// <summary>Neither broken nor, for the enemy, protected.</summary>
    public bool IsOpenTo(GameEntity visitor) => !IsDisabled && (!IsInvulnerable || OwnerId == visitor.OwnerId);

    /// <summary>It can be damaged, and is of a category and a type; none of either stands for all.</summary>
    public bool IsChoiceFor(CategoryType category, RoomType type, bool includeDestroyed) =>
        RoomDesign.IsMeantBy(category, type) && MaxHp > 0 && (includeDestroyed || Hp > 0);

    /// <summary>It has no effect now, whatever power it has.</summary>
    protected bool IsHindered => PauseCount > 0 || !CanFunction;

    /// <summary>Rooms that use or make power can be selected, other than reactors.</summary>
    public bool CanBeSelected =>
        IsInService && RoomDesign is { RoomType: not RoomType.Reactor }
            and ({ ServerMaxPowerGenerated: >= 1 } or { ServerMaxSystemPower: >= 1 });

    /// <summary>A cloak, its own or the enemy's, keeps it from its work.</summary>
    public virtual bool BlockedByCloak => false;

    /// <summary>What the ship's pilots add to its chance to get away.</summary>
    public float EscapePoint
    {
        get
        {
            if (!IsInService) return 0;
            float skill = 0;
            foreach (CharacterBattleEntity member in friendlyCharactersInRoom)
                if (member.IsAlive && member.TargetRoom == this) skill += (float)(member.Character?.currentStats.PLT ?? 0);
            return (skill + 100) * 0.01f * RoomDesign.Capacity;
        }
    }

    /// <summary>0 in rooms without ammunition.</summary>
    public int GetAmmoCount() => Math.Max(0, AmmoItem?.Quantity ?? 0);

    public bool UsesCharges => RoomDesign.UsesCharges;

    /// <summary>The room does nothing before it is filled or loaded.</summary>
    public virtual bool IsEmpty => UsesCharges ? Room.CapacityUsed < 1 : RoomDesign.HasFlag(RoomFlags.RequireItem) && GetAmmoCount() < 1;

    /// <summary>It is empty, and nothing aboard could be loaded: its power would do more elsewhere.</summary>
    public bool IsSpent => shipEntity?.OvShip?.HasNothingFor(Room) == true;

    /// <summary>One of its missiles is no more.</summary>
    public virtual void HandleRemovedMissile(MissileEntity missile) { }

    public override void AddTo(ref StateHash state)
    {
        base.AddTo(ref state);
        foreach (ModuleEntity module in modules) module.AddTo(ref state);
    }
}
