namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>
/// Ships on the screen. The action gets the ship before the call returns; without a record or a place there is no ship, and
/// no call. Rooms and crew come later, from their managers.
/// </summary>
public sealed partial class ShipManager
{
    /// <summary>The player's ship as it is seen at home.</summary>
    public void CreateMainShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) => Pending.Note();

    public void CreateBattleShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) => Pending.Note();

    /// <summary>A ship on the map or in a list.</summary>
    public void CreateLightShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) => Pending.Note();

    /// <summary>A ship in a menu.</summary>
    public void CreateCanvasShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel,
        bool enableSpritePersistence = false) => Pending.Note();

    public ShipBattleEntity CreateBattleShipObject(OvShip ovShip, SceneObject shipLayer) => Pending.Noted(new ShipBattleEntity());
}
