using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Ship;

public sealed partial class ShipBattleEntity : ShipRendererEntity
{
    /// <summary>How far it drifts up and down from its middle.</summary>
    public const double Drift = 15;

    /// <summary>The battle that it is in, and the other ship there.</summary>
    [NoSync] public BattleFrameController battle = null!;

    [NoSync] public ShipBattleEntity? enemyShipEntity;

    /// <summary>The ship was attacked. In a battle of two ships of one player, both were.</summary>
    [NoSync] public bool isDefendingShip;

    /// <summary>The commands of the ship's player, in order.</summary>
    [NoSync] public List<OvCommand> manualCommands = [];

    /// <summary>Where it was when the battle began.</summary>
    [NoSync] private double oriY;

    public OvBattleShip? OvBattleShip => OvShip as OvBattleShip;

    /// <summary>The middle of the ship's drift.</summary>
    public Vector2Double MiddlePosition => new(Position.x, oriY + Drift / 2);

    public override bool IsAlive { get; set; } = true;

    public override double Hp
    {
        get => OvShip?.ConvertedHp ?? 0;
        set
        {
            if (OvShip == null) return;
            OvShip.ConvertedHp = value;
            OvBattleShip?.ShipReport?.currentShipHp = Math.Max(0, value);
        }
    }

    public override double MaxHp => OvShip?.MaxHp ?? 0;

    /// <summary>
    /// How much the other side may know: the rooms' hit points from -1, the crew's from 0, the power from 1, each room's from 2 and its
    /// progress from 3. Below -2 nobody can aim at this ship.
    /// </summary>
    [Sync] public int ExposeValue
    {
        get;
        set
        {
            field = value;
            foreach (RoomBattleEntity room in roomEntities)
            {
                room.showProgress = value > 2;
                room.showAssignedPower = value > 1;
                room.Figure?.ShowHp = value >= -1;
            }
            foreach (CharacterEntity member in characterEntities) member.Figure?.ShowHp = value >= 0;
        }
    }

    /// <summary>In a battle everybody moves with its frames alone.</summary>
    public override void Live(float seconds) { }

    public void Join(BattleFrameController joined, ShipBattleEntity enemy, Vector2Double place)
    {
        battle = joined;
        enemyShipEntity = enemy;
        isDefendingShip = joined.CurrentBattle?.DefendingOvShip is { } defender && defender.UserId == OvShip?.UserId;
        Position = place;
    }

    /// <summary>Call it once both ships know each other.</summary>
    public void PrepareForBattle()
    {
        oriY = Position.y;
        StartingHp = Hp;
        overchargedShields = 0;
        EnemyMoveSpeedModifier = 1;
        SetBattleRooms();
        _cachedPath = new(gridMap!);
        Shield = OvShip?.AvailableShield ?? 0;
        PrepareCharacters();
        AvailableEvasion = StartingEvasion;
        // In a battle that is watched or taken up again they are known already.
        CountCommands();
    }

    /// <summary>How often the player has decided something. What the tutorial takes, and what is done for them, isn't theirs.</summary>
    public void CountCommands() => OvBattleShip?.ShipReport?.manualCommandCount = manualCommands.Count(static command =>
        command.manual && (command.CommandType != BattleCommandType.SetPower || command.Frame > BattleCommands.TutorialFrame));

    public override void RunTimers()
    {
        base.RunTimers();
        // What was gained beyond the ceiling is lost again, by three hundredths a second.
        if (AvailableEvasion > MaxEvasion) AvailableEvasion = Math.Max(MaxEvasion, AvailableEvasion + StartingEvasion * -0.03 / 40.0);
    }

    public override void RunNextFrame()
    {
        for (int i = 0; i < Commands.Count; i++)
            if (Commands[i].Frame == battle.currentFrame) RunCommand(Commands[i]);
        RunActions();
        UpdateCloaking();
    }

    public override void RunCommand(OvCommand psCommand)
    {
        if (psCommand.CommandType == BattleCommandType.Escape) battle.AbortMission();
    }

    public override void RunActions()
    {
        // Part of the battle: the shield goes with the ship.
        double wave = BattleMath.Sin(battle.currentFrame / 100.0);
        Position = new(Position.x, oriY + Drift * (isDefendingShip ? 0.5 - wave : wave + 0.5));
        if (shieldRecoverCounter > 0) shieldRecoverCounter--;
    }
}
