using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>What the room has to tell its owner: that it is nearly empty, or has nothing to do.</summary>
public partial class RoomMainEntity
{
    private const float SignSeconds = 0.5f, LowSignWidth = 32;

    private float untilNews;

    /// <summary>One word that tells the player what the room needs; null when all is well.</summary>
    private string? Notice =>
        OvMainRoom is { RoomStatus: RoomStatus.Normal, RoomDesign: { } design } room && OwnShip is { } ship
            ? HasStopped(room, design) ? "Full" : NoticeOf(ship, room, design) : null;

    /// <summary>Null for the rooms of somebody else's ship.</summary>
    private OvMainShip? OwnShip => My.ShipIfAny is { } own && own.ShipId == shipEntity?.OvShip?.ShipId ? own : null;

    /// <summary>The word stands above the room as long as it is true, in place of the room's name.</summary>
    public void FollowNotice()
    {
        if (Figure is not { notification: { } plate, notificationText: { } words } figure) return;
        // A room that becomes another one gets a new name, and its countdown stands there, too.
        figure.Follow(() => (Notice, Name: figure.text, isCountingDown), shown =>
        {
            plate.Active = shown.Notice != null;
            shown.Name?.Active = shown is { Notice: null, isCountingDown: false };
            if (shown.Notice is { } notice) words.Get<Text>()!.Value = notice.Translate();
            // What looks like a button is one.
            plate.Get<Image>()!.BlocksPointer = WayOf(shown.Notice) != null;
        }, SignSeconds);
        if (Height <= ShipGeometry.CellSize)
        {
            plate.Box.Size = words.Box.Size = new(LowSignWidth, plate.Box.Size.Y);
            float toEnd = ((float)Width - LowSignWidth) / 2;
            figure.Follow(() => FreeEnd, end => plate.Box.Position = plate.Box.Position with { X = end * toEnd }, SignSeconds);
        }
        plate.GetOrAdd<Button>().Click = () =>
        {
            if (WayOf(Notice) is not { } way) return;
            MainSceneUIManager.Instance?.RoomSelected(this);
            way();
        };
    }

    /// <summary>A sign in a low room hangs before the faces: -1 when the left end is free, 1 when the right one is.</summary>
    private int FreeEnd
    {
        get
        {
            double aside = 0;
            for (int i = 0; i < friendlyCharactersInRoom.Count; i++)
                aside += friendlyCharactersInRoom[i].LocalPosition.x - LocalPosition.x;
            return aside > 0 ? -1 : 1;
        }
    }

    /// <summary>What such a notice asks for; null when it only tells.</summary>
    private static Action? WayOf(string? notice) => HomeMenus.Instance is not { } menus ? null : notice switch
    {
        "Research" => menus.ShowResearchMenu,
        "Join" => menus.ShowAllianceCouncilMenu,
        "Lend" => menus.OpenLendingMenu,
        "Deploy" => menus.OpenAllianceRequestMenu,
        _ => null,
    };

    /// <summary>
    /// Looks now and then for crates and finished units, of which nobody else tells while the player isn't in the room's menu.
    /// </summary>
    private void GatherNews(float seconds)
    {
        untilNews -= seconds;
        if (untilNews > 0 || OwnShip == null || OvMainRoom is not { } room) return;
        untilNews = SignSeconds;
        CheckSalvage();
        room.UpdateManufactureQueue();
    }

    /// <summary>What waits above a full room looks the same as above one that still works.</summary>
    private bool HasStopped(OvMainRoom room, RoomDesign design) =>
        isProducing && design.ManufactureRate > 0 && Production.Waiting(room, My.Now) >= design.ManufactureCapacity;

    private static string? NoticeOf(OvMainShip ship, OvMainRoom room, RoomDesign design) => design switch
    {
        // Their bar tells it.
        { ManufactureType: ItemType.Capacity } => null,
        { RoomType: RoomType.Missile or RoomType.Carrier or RoomType.Android }
            or { RoomType: RoomType.Cannon, ManufactureType: ItemType.Missile } => StockOf(ship, room, design),
        { RoomType: RoomType.Cannon or RoomType.Laser or RoomType.SuperWeapon } =>
            room.CapacityUsed >= design.Capacity ? null : Fill(room.CapacityUsed, design.Capacity),
        { RoomType: RoomType.Research } =>
            ResearchManager.Instance.GetCurrentResearch(false) == null && ResearchManager.Instance.HasAvailableResearch(room.Level)
                ? "Research" : null,
        { RoomType: RoomType.Council } => My.Place.Berths.Reminder(ship, design),
        _ => null,
    };

    private static string? StockOf(OvMainShip ship, OvMainRoom room, RoomDesign design)
    {
        if (design.RoomType != RoomType.Cannon && design.RefillCost.Length > 0) return Fill(room.CapacityUsed, design.Capacity);
        return room.ManufactureString != ""
            ? null
            : Fill(ManufactureQueue.StoreUsed(ship, design), ship.GetMaxCapacityByRoomDesign(design));
    }

    /// <summary>Only a store that is less than three tenths full is worth a word.</summary>
    private static string? Fill(int used, int capacity) => used >= capacity * 3 / 10 ? null : used < 1 ? "Empty" : "Low";
}
