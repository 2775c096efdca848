using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>Rooms become what the player has bought. It shows at once; the server is only told.</summary>
public sealed partial class RoomWorksite : HomePart<RoomWorksite>
{
    public RoomPurchase roomPurchase = null!;

    /// <summary>Has a new room wait on the ship for the player to place it.</summary>
    public void BuyRoom(RoomDesign roomDesign) => roomPurchase.BuyRoom(roomDesign);

    /// <summary>Pays for a room's next design, or for a skin of its own one, and starts the work.</summary>
    public void StartRoomUpgrade(RoomMainEntity upgradingRoomEntity, RoomDesign upgradeRoomDesign, RoomPrice price, Skin? skin = null)
    {
        if (upgradingRoomEntity.Room is not { } record) return;
        upgradingRoomEntity.CollectResources(animate: false, notifyServer: false, isLast: true);
        if (upgradeRoomDesign.RoomDesignId == record.RoomDesignId)
            SkinManager.Instance.SetSkin(SkinType.RoomSkin, record.RoomId, skin?.SkinSetId ?? 0, skin?.SkinId ?? 0,
                ended => RoomUpgradeComplete(ended, upgradingRoomEntity));
        else RoomManager.Instance.UpgradeRoom(record.RoomId, upgradeRoomDesign.RoomDesignId,
            ended => RoomUpgradeComplete(ended, upgradingRoomEntity));

        if (upgradingRoomEntity.Object is { } picture)
            SoundManager.Instance.PlaySoundAt("constructionComplete.ogg", picture.Box.WorldPosition);
        price.Take();
        record.RoomStatus = RoomStatus.Upgrading;
        record.Locked = true;
        RoomManager.Instance.ReplaceRoomNew(My.Ship, upgradingRoomEntity, upgradeRoomDesign, constructing: true,
            isMainSceneEntity: true, skin?.SkinId ?? 0);
        Display.selectionBlocker.Active = false;
        upgradingRoomEntity.Figure?.CreateBuildSmokeParticles();
        Display.RoomSelected(upgradingRoomEntity);
    }

    /// <summary>The server has heard of the upgrade.</summary>
    public void RoomUpgradeComplete(Outcome ended, RoomMainEntity roomEntity)
    {
        if (roomEntity.Room is not { } room) return;
        room.Locked = false;
        if (!ended.Succeeded)
        {
            SimpleManager.ReloadAfter(ended);
            return;
        }
        if (room.ConstructionTimeRemaining > 0) RemindOfRoom(room);
        // Whoever makes a plate of armor better goes on with it.
        if (Display.selectedRoom == roomEntity && roomEntity.RoomDesign is { IsSingleGrid: true } design
            && RoomManager.Instance.GetRoomDesignOfLevelInSameTechtree(design, design.Level + 1) is { } next && next != design
            && next.MinShipLevel <= My.ShipLevel)
            HomeMenus.Instance?.OpenRoomProfileMenu();
    }
}
