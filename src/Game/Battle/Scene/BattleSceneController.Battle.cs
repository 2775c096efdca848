namespace Orvane.Game.Battle.Scene;

/// <summary>The battle that the scene shows, and what becomes of it.</summary>
public sealed partial class BattleSceneController
{
    private static readonly PerRun<BattleType> nextType = new(() => BattleType.PVP);

    /// <summary>The roots of its menus.</summary>
    public SceneObject[] canvas = [];

    /// <summary>Takes all that flies and bursts before the ships.</summary>
    public SceneObject? frontLayerNew;

    public ShipBattleEntity? attackingShipEntity, defendingShipEntity;

    /// <summary>The player can move the view.</summary>
    public bool allowInput;

    /// <summary>What kind of battle comes next; who starts one says it before the scene is loaded.</summary>
    public static BattleType battleType { get => nextType.Value; set => nextType.Value = value; }

    /// <summary>In the world's units.</summary>
    public float fieldSize_x => Pending.Noted(0f);

    /// <summary>Brings the station that supports the defender.</summary>
    public void CreateSupportStationNew(ShipDesign stationShipDesign, ShipBattleEntity alliedShipEntity,
        List<RoomDesign> stationRoomDesigns) => Pending.Note();

    /// <summary>Tells the server how the battle has ended.</summary>
    public void FinalizeBattle(OvBattle battle, string manualCommandsString) => Pending.Note();

    /// <summary>Shows the battle again.</summary>
    public void RestartReplay(int overrideStartFrame) => Pending.Note();

    /// <summary>Goes on to the next battle that is to be checked.</summary>
    public void NextSyncTestBattle() => Pending.Note();

    /// <summary>Moves the view to a ship or to something on it.</summary>
    public void SetFocusTargetNew(SceneObject? target, bool animate, float animTime, bool fromDrag, bool zeroY) => Pending.Note();
}
