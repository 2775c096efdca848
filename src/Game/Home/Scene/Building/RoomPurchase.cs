using System.Collections;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>A bought room on its way to the ship. Nothing is paid before it has found its place.</summary>
public sealed partial class RoomPurchase : Component
{
    private const float SecondClick = 0.3f;

    private BoughtRoomLoad? waiting;

    /// <summary>A bought room waits on the ship for the player's finger.</summary>
    public bool purchasingRoomWithTouchInput => waiting != null;

    private static MainSceneUIManager Display => MainSceneUIManager.Instance!;
    private static ShipMainEntity Ship => MainSceneController.Instance!.playerShipEntity!;

    public void BuyRoom(RoomDesign roomDesign) => Run(BuyRoomWait(roomDesign));

    /// <summary>The player touches the room that waits for it.</summary>
    public void SelectionHighlightClicked()
    {
        if (waiting is not { } load) return;
        Forget();
        Display.hand.Take(load);
    }

    /// <summary>The room doesn't wait any more.</summary>
    public void Forget()
    {
        if (waiting == null) return;
        waiting = null;
        Display.selectionHighlight.Get<Image>()!.BlocksPointer = false;
        Display.ClearMouseAttachments();
    }

    /// <summary>The press that chose the room in the shop doesn't put it down.</summary>
    private IEnumerator BuyRoomWait(RoomDesign roomDesign)
    {
        Vector2 pressed = Stage.Pointer.Pixel;
        do yield return null;
        while (Stage.Pointer.IsDown() || Stage.Pointer.Fingers > 0);
        // Nor does the second click of those who always click twice.
        yield return Yielders.Get(SecondClick);
        while (Stage.Pointer.IsDown()) yield return null;
        BoughtRoomLoad load = new(this, roomDesign, pressed);
        if (Configuration.Instance.MouseInputEnabled)
        {
            Display.hand.Take(load);
            yield break;
        }
        load.Lift(Display.hand.mouseAttachment);
        waiting = load;
        Display.selectionHighlight.Get<Image>()!.BlocksPointer = true;
        Ship.HomeFigure?.SetInnerLayerState(false);
    }
}
