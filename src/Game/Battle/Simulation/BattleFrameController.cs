namespace Orvane.Game.Battle.Simulation;

/// <summary>The clock of a battle and what happens in each of its frames.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Frames a second.</summary>
    public const int FRAME_SIZE = 40;

    private static readonly PerRun<Switches> switches = new(() => new());

    /// <summary>The frame that is computed; the first is 1.</summary>
    public int currentFrame;

    /// <summary>The next ids of what is launched.</summary>
    public int missileId = 1, stationMissileId = 1, recordCraftId = 1;

    /// <summary>Frames are being caught up: nothing needs to be seen or heard of them.</summary>
    public bool frameSkipping;

    public ShipBattleEntity? attackingShipEntity, defendingShipEntity;
    public StationEntity? supportStationShipEntity;

    /// <summary>All that takes part, in the order in which it is stepped: kind by kind, and in these lists.</summary>
    public List<GameEntity> shipObjects = [], roomObjects = [], liftObjects = [], characterObjects = [], otherObjects = [],
        craftObjects = [], missileObjects = [];

    public OvBattle? CurrentBattle { get; set; }

    /// <summary>A battle runs.</summary>
    public static bool battleRunning { get => switches.Value.Running; set => switches.Value.Running = value; }

    /// <summary>A developer's battle: as fast as the machine can.</summary>
    public static bool debugMode { get => switches.Value.Debug; set => switches.Value.Debug = value; }

    public static int debugFrame { get => switches.Value.DebugFrame; set => switches.Value.DebugFrame = value; }
    public static int debugFrameSkips { get => switches.Value.DebugFrameSkips; set => switches.Value.DebugFrameSkips = value; }

    /// <summary>The player has halted the battle that they watch.</summary>
    public static bool replayPause { get => switches.Value.ReplayPause; set => switches.Value.ReplayPause = value; }

    /// <summary>One more frame, then halt again.</summary>
    public static bool forwardFrameByFrameFlag { get => switches.Value.SingleFrame; set => switches.Value.SingleFrame = value; }

    /// <summary>Grows each time a battle is watched anew.</summary>
    public static int replayIterationId { get => switches.Value.ReplayIteration; set => switches.Value.ReplayIteration = value; }

    /// <summary>How many times as fast as usual.</summary>
    public static double frameSizeModifier { get => switches.Value.Speed; set => switches.Value.Speed = value; }

    /// <summary>Frames between two strikes of the hazard; 0 without one.</summary>
    public static int HazardIntervalFrames { get => switches.Value.HazardInterval; set => switches.Value.HazardInterval = value; }

    /// <summary>Binds the battle with its ships. There may be no station.</summary>
    public void InitFrameController(OvBattle battle, ShipBattleEntity attackingShip, ShipBattleEntity defendingShip,
        StationEntity? supportStation) => Pending.Note();

    /// <summary>An adventure has no ships.</summary>
    public void InitAdventureFrameController(OvBattle battle) => CurrentBattle = battle;

    public void StartBattle() => Pending.Note();

    /// <summary>Gets the clock ready.</summary>
    public void SetupFrameHandler() => Pending.Note();

    public void UpdateFrameSizeModifier(double modifier) => Pending.Note();

    /// <summary>The entity is not stepped any more, whoever is being stepped now.</summary>
    public void RemoveFromSceneObjectRegister(GameEntity entity) => Pending.Note();

    private sealed class Switches
    {
        public bool Running, Debug, ReplayPause, SingleFrame;
        public int DebugFrame, DebugFrameSkips = 1, ReplayIteration, HazardInterval;
        public double Speed = 1;
    }
}
