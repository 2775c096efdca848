namespace Orvane.Game.Home.Rooms;

/// <summary>Requests that build, move and remove rooms. The twins for the regional league change the league's ship.</summary>
public sealed partial class RoomManager
{
    public void UpgradeRoom(int roomId, int upgradeRoomDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void MoveRoom(OvRoom ovRoom, int row, int column, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void MoveRoomByChinaApi(OvRoom ovRoom, int row, int column, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void SwapRoom(OvRoom roomA, OvRoom roomB, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void SwapRoomByChinaApi(OvRoom roomA, OvRoom roomB, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Puts a room into the store.</summary>
    public void RemoveRoom(int shipId, int roomId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void RemoveRoomByChinaApi(int shipId, int roomId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void CancelRoomConstruction(int roomId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RushRoomConstruction(int roomId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) => Pending.Fail(endAction);
    public void RushRoomBoostGaugeConstruction(int roomId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) => Pending.Fail(endAction);
}
