/*
 * Turns a standing room into another design and skin, in its record, its picture and its timers.
 * ReplaceRoomNew changes the skin ids and looks, lets RoomWorks begin or finish the work, and from
 * then on follows the resulting room status. Apply gives a finished room the values of its design,
 * and ShowAnew rebuilds the parts around it. The constructing flag has to be set before ShowAnew,
 * which reads it to decide whether the exterior plays.
 */
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms that become others where they stand.</summary>
public sealed partial class RoomManager
{
    private const float FadeIn = 0.5f;

    /// <summary>Gives a room another design and skin: at once, or after the time of construction.</summary>
    public void ReplaceRoomNew(OvShip ovShip, RoomMainEntity thisRoomEntity, RoomDesign? replacingRoomDesign, bool constructing,
        bool isMainSceneEntity, int skinId)
    {
        if (replacingRoomDesign is not { } design || thisRoomEntity.Room is not { } record) return;
        DateTime now = SharedManager.Instance.CurrentTime();
        (record.PreviousSkinId, record.CurrentSkinId) = (record.CurrentSkinId, skinId);
        // The skin ids have to change first, since the looks are asked for with the current skin.
        // From current skin 3 and skinId 7, the record now has 3 as previous and 7 as current.
        TakeLooks(thisRoomEntity, RoomLooks.Of(design, record.CurrentSkin, ovShip));
        // In a mission the work is finished at once, even when constructing is true.
        if (constructing && User.UserType != UserType.Mission) RoomWorks.Begin(record, design, now);
        else RoomWorks.Finish(record, design, now);

        record.constructing = record.RoomStatus == RoomStatus.Upgrading;
        // While the upgrade runs, power, width and Hp are left alone here.
        if (!record.constructing) Apply(thisRoomEntity, record, design);
        ShowAnew(thisRoomEntity);
        if (record.constructing)
        {
            if (isMainSceneEntity) thisRoomEntity.StartRoomConstructionTimer();
            thisRoomEntity.StopProgressBarRoutine(hideProgressBar: true);
            thisRoomEntity.StopResourceGeneration();
        }
        else if (record.RoomStatus != RoomStatus.Inventory)
        {
            // A room in the inventory gets neither this branch nor the one above.
            thisRoomEntity.StopRoomConstructionTimer();
            thisRoomEntity.SetRoomAnimationFrame();
            thisRoomEntity.CheckRoomResources();
        }
        thisRoomEntity.CheckNotifications();
        if (thisRoomEntity.OvMainRoom is { ManufactureTimeRemaining: > 0 and var left }) thisRoomEntity.DelayedNotificationCheck(left);
        thisRoomEntity.ArrangeModules();
    }

    private static void Apply(RoomEntity room, OvRoom record, RoomDesign design)
    {
        (record.SystemPower, record.PowerGenerated, room.positionNum) = (design.MaxSystemPower, design.MaxPowerGenerated, design.Columns);
        record.Hp = record.MaxHp;
        // Comes after positionNum is set, so that the cells are worked out with the new width.
        room.UpdateSurroundingGrids();
    }

    /// <summary>All that surrounds the room is built again; the room itself stays, since it may be selected.</summary>
    private static void ShowAnew(RoomEntity room)
    {
        // Checked before anything is destroyed: if a layer is missing, the old parts stay.
        if (room is not { Object: { } picture, shipEntity: { frameLayer: { } frames, overlayLayer: { } overlays, exteriorWeaponsLayer: { } exteriors } }) return;
        // Has to be read before the exterior is destroyed and cleared. Only a room that had none
        // fades its new one in; a replaced exterior shows at once.
        bool hadExterior = room.exterior.Exists();
        foreach (SceneObject? part in (SceneObject?[])[.. room.door, room.frame, room.overlay, room.exterior]) part?.Destroy();
        room.exterior = null;
        room.hpBars.Clear();
        RoomPicture.Dress(room, frames, overlays);
        RoomPicture.AddExterior(room, exteriors, plays: room.Room is { constructing: false });
        if (!hadExterior && room.exterior.Exists())
        {
            room.exterior.Alpha = 0;
            room.exterior.Fade(1, FadeIn);
        }
        // The player sits on the room's own object, which survives, so it must be handed the new
        // animation.
        if (picture.Get<AnimationObjectNew>() is { } player) player.anim = room.interiorAnim;
        room.RefreshImage();
    }
}
