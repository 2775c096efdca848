using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Store;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Rooms that are built, and those that become others where they stand: upgrades, switches and new looks. The ship shows it at once,
/// without waiting for the server.
/// </summary>
public sealed partial class RoomManager
{
    private const float FadeIn = 0.5f;

    /// <summary>
    /// Starts building a room and shows it at once, locked until the server agrees; the action hears of that. Whoever calls has found
    /// the place and paid.
    /// </summary>
    public RoomMainEntity? BuildNewRoom(ShipMainEntity shipEntity, int roomDesignID, int row, int column,
        RoomButtonClickDelegate? buttonDel, Action<Outcome>? endAction)
    {
        if (CreateFakeRoom(shipEntity, roomDesignID, row, column, buttonDel) is not { Room: { } record } room) return null;
        BuyRoom(roomDesignID, column, row, $"{record.ConstructionStartDate:s}",
            endAction);
        shipEntity.UpdateWays(record);
        return room;
    }

    /// <summary>A room that the server doesn't know yet. Its number comes from its place.</summary>
    public RoomMainEntity? CreateFakeRoom(ShipMainEntity shipEntity, int roomDesignID, int row, int column,
        RoomButtonClickDelegate? buttonDel)
    {
        if (shipEntity.OvMainShip is not { } ship || GetRoomDesignById(roomDesignID) is not { } design) return null;
        DateTime now = My.Now;
        bool isWork = My.User.UserType != UserType.Mission;
        OvMainRoom record = new()
        {
            RoomId = NumberAt(row, column),
            Row = row,
            Column = column,
            Locked = isWork,
            RoomDesignId = roomDesignID,
            ShipId = ship.ShipId,
            ConstructionStartDate = now,
            ManufactureStartDate = now,
            ServerRoomStatus = RoomStatus.Building,
        };
        ship.AddRoom(record);
        return CreateRoom(battleEntity: false, shipEntity, record, design, buttonDel, isWork, createSmoke: true,
            isMainSceneEntity: true) as RoomMainEntity;
    }

    private static int NumberAt(int row, int column) => -Math.Abs(column + 256 * row);

    /// <summary>Gives a room another design and skin: at once, or after the time of construction.</summary>
    public void ReplaceRoomNew(OvShip ovShip, RoomMainEntity thisRoomEntity, RoomDesign? replacingRoomDesign, bool constructing,
        bool isMainSceneEntity, int skinId)
    {
        if (replacingRoomDesign is not { } design || thisRoomEntity.Room is not { } record) return;
        DateTime now = My.Now;
        record.PreviousSkinId = record.CurrentSkinId;
        record.CurrentSkinId = skinId;
        RoomLooks.Of(design, record.CurrentSkin, ovShip).PutOn(thisRoomEntity.Figure);
        if (constructing && My.User.UserType != UserType.Mission) RoomWorks.Begin(record, design, now);
        else RoomWorks.Finish(record, design, now);

        record.constructing = record.RoomStatus == RoomStatus.Upgrading;
        if (!record.constructing) Apply(thisRoomEntity, record, design);
        ShowAnew(thisRoomEntity);
        if (record.constructing)
        {
            if (isMainSceneEntity) thisRoomEntity.StartRoomConstructionTimer();
            thisRoomEntity.StopResourceGeneration();
        }
        else if (record.RoomStatus != RoomStatus.Inventory)
        {
            thisRoomEntity.StopRoomConstructionTimer();
            thisRoomEntity.CheckRoomResources();
        }
        thisRoomEntity.ArrangeModules();
    }

    /// <summary>Pays for the end of a construction. The action runs once the server has agreed.</summary>
    public void ConfirmNewBuildRushRoom(RoomMainEntity roomEntity, OvResourceGroup rushCost, Action? endAction)
    {
        if (!RidudivExchange.CanPay(rushCost)) return;
        if (roomEntity.Room is not { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading } record) return;
        My.Purse.Ridudiv -= rushCost.quantity;
        record.ConstructionStartDate = record.ConstructionStartDate.AddSeconds(-record.ConstructionTimeRemaining);
        roomEntity.StopRoomConstructionTimer();
        roomEntity.ConstructionFinished(canceled: false);
        // The builder is free on this side already: a second order before the answer would be given twice.
        RushRoomConstruction(record.RoomId, AlertController.WaitForAnswer(ended => RushRoomConstructionComplete(ended, endAction)));
    }

    public void RushRoomConstructionComplete(Outcome outcome, Action? endAction)
    {
        if (outcome.Succeeded) endAction?.Invoke();
        else ReloadAfter(outcome);
    }

    private static void Apply(RoomEntity room, OvRoom record, RoomDesign design)
    {
        room.positionNum = design.Columns;
        record.Hp = record.MaxHp;
        room.UpdateSurroundingGrids();
        // Its skin may have a car of its own.
        if (design.RoomType == RoomType.Lift) room.shipEntity?.BuildLift();
    }

    /// <summary>All that surrounds the room is built again; the room itself stays, since it may be selected.</summary>
    private static void ShowAnew(RoomEntity room)
    {
        if (room is not { Figure: { } figure,
            shipEntity.Figure: { frameLayer: { } frames, overlayLayer: { } overlays, exteriorWeaponsLayer: { } exteriors } }) return;
        bool hadExterior = figure.exterior.Exists();
        foreach (SceneObject? part in (SceneObject?[])[.. figure.door, figure.frame, figure.overlay, figure.exterior]) part?.Destroy();
        figure.exterior = null;
        figure.hpBars.Clear();
        RoomPicture.Dress(figure, frames, overlays);
        RoomPicture.AddExterior(figure, exteriors, plays: room.Room is { constructing: false });
        if (!hadExterior && figure.exterior.Exists())
        {
            figure.exterior.Alpha = 0;
            figure.exterior.Fade(1, FadeIn);
        }
        figure.Object.Get<AnimationObjectNew>()?.anim = figure.interiorAnim;
        figure.RefreshImage();
    }
}
