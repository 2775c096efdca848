using System.Collections;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>A bought room on its way to the ship. Nothing is paid before it has found its place.</summary>
public sealed partial class RoomPurchase : Component
{
    private static MainSceneUIManager Display => MainSceneUIManager.Instance!;
    private static ShipMainEntity Ship => MainSceneController.Instance!.playerShipEntity!;

    public void BuyRoom(RoomDesign roomDesign) => Run(BuyRoomWait(roomDesign));

    /// <summary>The press that chose the room in the shop doesn't put it down.</summary>
    private IEnumerator BuyRoomWait(RoomDesign roomDesign)
    {
        Vector2 pressed = Stage.Pointer.Pixel;
        do yield return null;
        while (Stage.Pointer.IsDown() || Stage.Pointer.Fingers > 0);
        Display.hand.Take(new BoughtRoomLoad(this, roomDesign, pressed));
    }
}
