/*
 * Swaps a standing room's design and skin in place, keeping its entity and main picture.
 * ReplaceRoomNew writes the skin and status to the record, applies the new design's values if no
 * work is pending, and has ShowAnew rebuild the surrounding parts through RoomPicture. Timers and
 * modules come last, once status and picture agree.
 */
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms that become others where they stand: upgrades, switches and new looks.</summary>
public sealed partial class RoomManager
{
    private const float FadeIn = 0.5f;

    /// <summary>Gives a room another design and skin: at once, or after the time of construction.</summary>
    public void ReplaceRoomNew(OvShip ovShip, RoomMainEntity thisRoomEntity, RoomDesign? replacingRoomDesign, bool constructing,
        bool isMainSceneEntity, int skinId)
    {
        if (replacingRoomDesign is not { } design || thisRoomEntity.Room is not { } record) return;
        DateTime now = My.Now;
        // Kept before the next line overwrites it; the looks taken below already need the new
        // skin.
        record.PreviousSkinId = record.CurrentSkinId;
        record.CurrentSkinId = skinId;
        thisRoomEntity.Figure?.Take(RoomLooks.Of(design, record.CurrentSkin, ovShip));
        // Mission users never wait: even with constructing true, their room is finished at once.
        if (constructing && My.User.UserType != UserType.Mission) RoomWorks.Begin(record, design, now);
        else RoomWorks.Finish(record, design, now);

        // Read back from the status that RoomWorks left, not from the parameter; ShowAnew needs it
        // to decide whether the exterior plays.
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

    private static void Apply(RoomEntity room, OvRoom record, RoomDesign design)
    {
        record.SystemPower = design.MaxSystemPower;
        record.PowerGenerated = design.MaxPowerGenerated;
        room.positionNum = design.Columns;
        record.Hp = record.MaxHp;
        room.UpdateSurroundingGrids();
    }

    /// <summary>All that surrounds the room is built again; the room itself stays, since it may be selected.</summary>
    private static void ShowAnew(RoomEntity room)
    {
        if (room is not { Figure: { } figure,
            shipEntity.Figure: { frameLayer: { } frames, overlayLayer: { } overlays, exteriorWeaponsLayer: { } exteriors } }) return;
        // Asked before the parts are destroyed, so that only a room without an exterior until now
        // fades one in.
        bool hadExterior = figure.exterior.Exists();
        foreach (SceneObject? part in (SceneObject?[])[.. figure.door, figure.frame, figure.overlay, figure.exterior]) part?.Destroy();
        // AddExterior returns early for looks without an exterior sprite, which would leave the
        // destroyed object here.
        figure.exterior = null;
        // These bars hung below the destroyed frame; FillBars would otherwise destroy them again.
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
