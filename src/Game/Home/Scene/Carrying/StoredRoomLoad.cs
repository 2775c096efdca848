using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A room comes out of the store. Its card stays in the bar until the room stands.</summary>
public sealed class StoredRoomLoad(RoomUIEntity card) : RoomLoad(card.inventoryRoomDesign!, card)
{
    /// <summary>How many minutes a room that comes out of the store has to warm up.</summary>
    private const int WarmUp = 1;

    public override void Lift(SceneObject carrier)
    {
        SceneObject picture = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!, skin: card.MovingRoom?.CurrentSkin).container;
        Display.hand.ShowFrame(picture.Box.Size, default);
        picture.MoveTo(carrier);
        picture.Box.Scale = Vector2.One;
        picture.Box.Position = default;
        FadeCard(card, isInHand: true);
        FindPlace();
        if (FreeCell is { } place) ShowGhost(place);
    }

    public override Prospect Hover(Vector2 place)
    {
        Prospect prospect = base.Hover(place);
        return prospect.Kind == ProspectKind.Swap && SelectedGrid?.RoomEntity?.Room?.RoomDesignId == Design.RoomDesignId
            ? Prospect.Bad("One just like it stands here.".Translate()) : prospect;
    }

    public override void Drop()
    {
        FadeCard(card, isInHand: false);
        base.Drop();
    }

    public override void Return() => FadeCard(card, isInHand: false);

    protected override void Place(Grid cell)
    {
        if (card.MovingRoom is not OvMainRoom record) return;
        MoveRoomFromInventory(cell, record);
        RoomManager.Instance.MoveRoom(record, cell.row, cell.column, SimpleManager.ReloadAfter);
    }

    protected override void Swap(Grid cell, RoomMainEntity partner)
    {
        if (card.MovingRoom is not OvMainRoom record || record.RoomDesignId == partner.Room!.RoomDesignId) return;
        RoomStore.Instance?.CheckSwapRoomFromInventory(partner, record, () =>
        {
            // The other one leaves first: two rooms can't have the same cells.
            RoomStore.Instance?.BeginRemovingRoom(partner, animateRoomRemoval: false);
            MoveRoomFromInventory(cell, record);
            RoomManager.Instance.SwapRoom(record, partner.Room, SimpleManager.ReloadAfter);
        });
    }

    /// <summary>The game shows it at once; the server hears of it afterwards.</summary>
    private void MoveRoomFromInventory(Grid cell, OvMainRoom record)
    {
        SoundManager.Instance.PlaySoundAt("construction.ogg", Ship.InWorld(cell.LocalPosition.ConvertToVector2()));
        record.RoomStatus = RoomStatus.Normal;
        record.Row = cell.row;
        record.Column = cell.column;
        RoomWorks.StartMaking(record, My.Now.AddMinutes(WarmUp));
        RoomMainEntity room = (RoomMainEntity)RoomManager.Instance.CreateRoom(battleEntity: false, Ship, record,
            Design, Display.RoomInputEvent, constructing: false, createSmoke: true, isMainSceneEntity: true);
        room.CheckRoomResources();
        if (Design.RoomType == RoomType.Engine) Ship.Figure?.CreateOrRefreshThrusters();
        Ship.UpdateWays(record);
        room.Figure?.CreateBuildSmokeParticles();
        TellTutorial();
    }

    private void TellTutorial()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (!My.Place.Standing.Learns || !FeatureManager.showAITutorial || Design.RootRoomDesignId != RoomMainEntity.CommandCenter
            || tutorial.CurrentStep is < TutorialStep.EndPhase or > TutorialStep.CloseAIMenu) return;
        tutorial.CurrentStep = TutorialStep.EndPhase;
        tutorial.StartAITutorial();
    }
}
