using System.Globalization;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop;

/// <summary>A room for sale looks like the room itself. What can't be bought yet can be looked at all the same.</summary>
public sealed class ShopRoomCell : ListRow<ShopRoom>
{
    /// <summary>The height of the name above the picture.</summary>
    private const int NameHeight = 13;

    private static readonly Color outOfReach = new(0.5f, 0.5f, 0.5f), had = new(0.6f, 0.6f, 0.7f);

    public SceneObject room = null!, picture = null!, countPanel = null!;
    public Text countText = null!;

    private (RoomDesign, Skin?) shown;

    public static Vector2 SizeOf(ShopRoom record) => Extent(record.Design) + new Vector2(0, NameHeight);

    /// <summary>What can still be built catches the eye.</summary>
    protected override void Start() =>
        Follow(() => (Record, Owned: My.Ship.GetTotalRoomsWithRootRoomDesignId(Record.Design.RoomDesignId)), shown =>
        {
            bool isFull = shown.Record.Offer is { } limit && shown.Owned >= limit.TotalQuantity;
            picture.Tint = !shown.Record.IsReached ? outOfReach : isFull ? had : Color.White;
            countPanel.Tint = isFull ? had : Color.White;
            countPanel.Active = shown.Record.Offer != null;
            countText.Value = string.Create(CultureInfo.InvariantCulture, $"{shown.Owned}/{shown.Record.Offer?.TotalQuantity}");
        });

    protected override void Fill(ShopRoom record)
    {
        Object.Name = $"Shop {record.Design.RoomName}";
        if (record.IsGuidedTo) Object.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ShopItemClicked;
        else Object.Get<GuideObject>()?.Destroy();
        if (shown == (record.Design, record.Skin)) return;
        shown = (record.Design, record.Skin);
        SharedManager.Instance.DestroyAllChildObjects(picture);
        RoomTemplate view = RoomManager.Instance.CreateRoomTemplate(record.Design, My.Ship,
            ghostRoom: false, record.Skin, isUI: true);
        room.Box.Size = Extent(record.Design);
        view.container.MoveTo(picture);
        view.container.AcceptsPointer = false;
        view.UnassignMaterials();
        view.LiftName();
    }

    private static Vector2 Extent(RoomDesign design) => new Vector2(design.Columns, design.Rows) * ShipGeometry.CellSize;
}
