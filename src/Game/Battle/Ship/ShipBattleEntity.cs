namespace Orvane.Game.Battle.Ship;

/// <summary>A ship in a battle.</summary>
public sealed partial class ShipBattleEntity : ShipRendererEntity
{
    public ShipBattleEntity? enemyShipEntity;

    /// <summary>What its player has told it, in order.</summary>
    public List<OvCommand> manualCommands = [];

    /// <summary>The rooms that want power, by id.</summary>
    public List<RoomBattleEntity> battleRooms = [];

    public OvBattleShip? OvBattleShip => OvShip as OvBattleShip;

    public override bool IsAlive { get; set; } = true;
    public override double Hp { get => OvShip?.ConvertedHp ?? 0; set => Pending.Note(); }
    public override double MaxHp => Pending.Noted(0d);

    /// <summary>Power that no room has.</summary>
    public int TotalPowerAvailable { get; set; }

    /// <summary>How much the other side may know and do: below -2 it cannot aim at this ship's rooms.</summary>
    public int ExposeValue { get; set; }

    /// <summary>How fast enemy crew walks aboard, as a factor.</summary>
    public double EnemyMoveSpeedModifier { get; set; }

    /// <summary>In a battle everybody moves with its frames alone.</summary>
    public override void Live(float seconds) { }

    /// <summary>Once both ships know each other.</summary>
    public void PrepareForBattle() => Pending.Note();

    public int AcquireForPower(int power, RoomBattleEntity acquiringRoom) => Pending.Noted(0);
    public void ReleasePower(int power, RoomBattleEntity releasingRoom) => Pending.Note();
}
