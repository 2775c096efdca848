/*
 * Chooses the word that a room on the player's own ship shows its owner, and shows or hides it.
 * CheckNotifications leaves other ships alone, then SignOf picks a Sign from the room's design,
 * with StockOf, OfFleet and Fill working out the cases. Show puts the result on the figure: None
 * hides the notification, while Unchanged leaves it as it was.
 */
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;

namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>What the room has to tell its owner: that it is nearly empty, or has nothing to do.</summary>
public partial class RoomMainEntity
{
    /// <summary>
    /// The member names are also the keys that Show translates, so renaming one changes the text
    /// looked up.
    /// </summary>
    private enum Sign { Unchanged, None, Low, Empty, Research, Join, Deploy, Donate }

    public override void CheckNotifications()
    {
        if (shipEntity?.OvShip is not { } ship || ShipManager.Instance.playerOvShip is not { } own || own.ShipId != ship.ShipId || OvMainRoom is not { } room) return;
        CheckSalvage();
        Figure?.quantityText?.Active = false;
        // The queue is brought up to date first, because StockOf reads its length.
        if (room.RoomStatus == RoomStatus.Normal) room.UpdateManufactureQueue();
        Show(room.RoomStatus == RoomStatus.Normal && room.RoomDesign is { } design ? SignOf(own, room, design) : Sign.None);
    }

    /// <summary>
    /// The first match wins, so a cannon that makes missiles is judged by its stock before the
    /// general cannon case can take it.
    /// </summary>
    private static Sign SignOf(OvMainShip ship, OvMainRoom room, RoomDesign design) => design switch
    {
        { ManufactureType: ItemType.Capacity } => Sign.Unchanged,
        { RoomType: RoomType.Missile or RoomType.Carrier or RoomType.Android } or { RoomType: RoomType.Cannon, ManufactureType: ItemType.Missile } => StockOf(ship, room, design),
        { RoomType: RoomType.Cannon or RoomType.Laser or RoomType.SuperWeapon } => room.CapacityUsed >= design.Capacity ? Sign.None : Fill(room.CapacityUsed, design.Capacity),
        { RoomType: RoomType.Research or RoomType.Council } when UserManager.leagueLogin => Sign.None,
        { RoomType: RoomType.Research } => ResearchManager.Instance.GetCurrentResearch(false) == null && ResearchManager.Instance.HasAvailableResearch(room.Level) ? Sign.Research : Sign.None,
        { RoomType: RoomType.Council } => OfFleet(ship, design),
        _ => Sign.Unchanged,
    };

    private static Sign StockOf(OvMainShip ship, OvMainRoom room, RoomDesign design)
    {
        // Such a room is judged by its own fill, others by what the ship stores and has queued.
        // With a capacity of 10, Fill's limit is 10 * 3 / 10 = 3: 3 used gives None, 2 gives Low
        // and 0 gives Empty. A capacity of 0 gives None.
        if (design.RoomType != RoomType.Cannon && design.RefillCost.Length > 0) return Fill(room.CapacityUsed, design.Capacity);
        return room.ManufactureItemQueue.Count > 0
            ? Sign.None
            : Fill(ship.GetTotalItemStorageUsedByRoomDesign(design) + ship.GetTotalItemsQueuedStorageUsedByRoomDesign(design), ship.GetMaxCapacityByRoomDesign(design));
    }

    /// <summary>
    /// Having no alliance comes before all else. A station login then compares crew on the ship
    /// with Capacity, any other login donated crew with ManufactureCapacity.
    /// </summary>
    private static Sign OfFleet(OvMainShip ship, RoomDesign design) =>
        AllianceManager.Instance.PlayerOvAlliance == null ? Sign.Join
        : UserManager.stationLogin ? ship.TotalOwnedCrewOnShip < design.Capacity ? Sign.Deploy : Sign.None
        : ship.DonatedOwnedCrew.Count < design.ManufactureCapacity ? Sign.Donate : Sign.None;

    /// <summary>Below three tenths it is worth a word.</summary>
    private static Sign Fill(int used, int capacity) => used >= capacity * 3 / 10 ? Sign.None : used < 1 ? Sign.Empty : Sign.Low;

    private void Show(Sign sign)
    {
        if (sign == Sign.Unchanged || Figure is not { notification: { } notification } figure) return;
        notification.Active = sign != Sign.None;
        if (sign != Sign.None && figure.notificationText?.Get<Text>() is { } words) words.Value = sign.ToString().Translate();
    }
}
