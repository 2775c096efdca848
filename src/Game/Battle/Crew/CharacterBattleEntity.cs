using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Crew;

/// <summary>A crew member in a battle. Hit points are in hundredths, counters and lengths in frames.</summary>
public sealed partial class CharacterBattleEntity : CharacterEntity
{
    private const int REVIVE_DELAY = 1, ABILITY_REFRESH_DELAY = 40, ACTION_FRAME = 40, REVIVE_STUN = 40;

    /// <summary>The ship that the member is on, and the other one's when it boards.</summary>
    [Sync] public ShipBattleEntity? currentShip;

    /// <summary>Where it goes as soon as it can.</summary>
    [Sync] public RoomBattleEntity? preferredTargetRoom;

    /// <summary>The member was just put somewhere else, and takes no step in this frame.</summary>
    [Sync] public bool justTeleported;

    /// <summary>Counts towards its next action.</summary>
    [Sync] public int actionCounter;

    private RoomBattleEntity? _targetRoom;

    /// <summary>Where it was when the battle began.</summary>
    [Sync] public RoomBattleEntity? OriginRoom { get; set; }

    [Sync] public new RoomBattleEntity? CurrentRoom { get => base.CurrentRoom as RoomBattleEntity; set => base.CurrentRoom = value; }

    /// <summary>Where it is going, or working.</summary>
    [Sync] public RoomBattleEntity? TargetRoom
    {
        get => _targetRoom;
        set
        {
            if (value != _targetRoom) IsDoneThere = false;
            _targetRoom = value;
            Character?.TargetRoomId = value?.Id ?? 0;
            if (value != null) previousTargets.Add(value);
        }
    }

    /// <summary>It has been where it was going, and nothing is left to do there.</summary>
    [Sync] public bool IsDoneThere { get; set; }

    [Sync] public OvBattleCharacter? OvBattleCharacter => Character as OvBattleCharacter;
    public bool IsOnAnotherShip => currentShip != shipEntity;
    public bool Cloaking => CloakingFrame > 0;
    public bool IsResurrecting => reviveTimer > 0;
    public bool IsMoving => Status == CharacterStatus.Move || CurrentRoom != TargetRoom;

    /// <summary>Somebody of the other side is in reach.</summary>
    public bool CurrentRoomHasAttackableEnemy => CurrentRoom is { } room && room.GetAttackableCharacter(room.OwnerId != OwnerId) != null;

    public bool InCombat => !IsMoving && CurrentRoomHasAttackableEnemy;

    public bool FightsAtArmsLength => AttackType == CharacterAttackType.Melee;

    public override double StartingHp => MaxHp;

    public override int Stamina
    {
        get => Character?.Stamina ?? 0;
        set => Character?.Stamina = Math.Min(value, MaxStamina);
    }

    public override int MaxStamina => BattleMath.Saturate((Character?.currentStats.STA ?? 0) * BattleFrameController.FRAME_SIZE);

    /// <summary>The fire of the room around it.</summary>
    public override int BurningCount { get => CurrentRoom?.BurningCount ?? 0; set { } }

    /// <summary>Lies in one of its med bays and is not well yet.</summary>
    public override bool IsHealing => Hp < MaxHp && TargetRoom is MedicalRoomEntity ward && ward.Treats(this);

    private bool CanTarget => EnemyShip is { ExposeValue: >= -2 };

    private ShipBattleEntity? EnemyShip => ShipBattleEntity?.enemyShipEntity;

    public override void SetCharacterEntity(ShipEntity? ship, RoomEntity? room, OvCharacter record)
    {
        Character = record;
        shipEntity = ship;
        CurrentRoom = room as RoomBattleEntity;
        currentShip = ship as ShipBattleEntity;
        TargetRoom = room as RoomBattleEntity;
        Path.EnsureCapacity(32);
    }

    /// <summary>Stands at a place of the room, counted from its left.</summary>
    public void PlaceInRoom(RoomBattleEntity room, int place)
    {
        Position = room.Position + new Vector2Double(Grid.GRID_WIDTH * place, Grid.GRID_WIDTH - room.Height);
        currentGrid = ((ShipBattleEntity)room.shipEntity!).ConvertPositionToGrid(Position);
        targetGrid = currentGrid;
    }
}
