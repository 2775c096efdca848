using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Tests.Home.Scene.Carrying;

/// <summary>The player's hands, and what the server knows of what they do.</summary>
internal sealed class ShipHands(HomeVisit visit) : Hands(visit.Game)
{
    private const int Gas = 2, Minerals = 3;

    public Player Player => visit.Player;
    public MainSceneUIManager Display => visit.Home.uiManager;
    public InventoryBar Inventory => Display.Object.GetBelow<InventoryBar>()!;
    public int StoredMinerals => Stored(Minerals);

    public RoomDesign Design(int id) => visit.Ask(() => RoomManager.Instance.GetRoomDesignById(id)!);

    /// <summary>One of the crew, in a room, whom nothing covers. They can carry a weapon.</summary>
    public CharacterEntity Somebody => Ship.characterEntities.First(member =>
        member is { CurrentRoom: not null, Character: { IsCaptain: false, CharacterDesign: { } design } }
        && design.CanWear(ItemSubType.EquipmentWeapon) && Game.Stage.DrawList.Pick(MiddleOf(Touchable(member))) == Touchable(member));

    /// <summary>The first card of the rooms; none while their list is closed.</summary>
    public SceneObject? StoredRoom => First<StoredRoomCell>();

    /// <summary>The same of the crew.</summary>
    public SceneObject? StoredCrew => First<StoredCrewCell>();

    /// <summary>Null while the list is closed.</summary>
    public SceneObject? CardOf(int item) =>
        Game.Stage.FindAll<InventoryGridCellController>().FirstOrDefault(card => card.Record.ItemDesignId == item)?.Object;

    /// <summary>Goes to the shop for a room, which then waits on the ship.</summary>
    public void Buy(string counter, RoomDesign design)
    {
        Game.ClickThrough("shopButton", counter);
        Game.Click($"Shop {design.RoomName}");
        Game.Click("roomsSubMenuBuyButton");
        Game.Run(0.6f);
    }

    /// <summary>The first cell where a room would stand as asked, and where that is on the screen.</summary>
    public (Grid Cell, Vector2 Pixel) Place(RoomDesign design, bool isFree = true, RoomMainEntity? moved = null, bool isSwap = false) =>
        Places(design, isFree, moved, isSwap).First();

    /// <summary>Pulls a card up out of one of the lists and on to the middle of the screen, where the view stands still.</summary>
    public void TakeOut(string list, Func<SceneObject?> card)
    {
        if (card() is not { IsShown: true }) Game.ClickThrough(list);
        Vector2 start = MiddleOf(card()!);
        Carry(start, start - new Vector2(0, 150), new Vector2(Game.Stage.Screen.Width, Game.Stage.Screen.Height) / 2);
    }

    /// <summary>Goes back from whatever has opened.</summary>
    public void CloseAll()
    {
        for (int i = 0; i < 5 && visit.Ask(() => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen); i++)
        {
            Game.Press(Key.Escape);
            Game.Run(1);
        }
    }

    /// <summary>Nothing is in two places or in none, neither on the ship nor in the bar, and both sides have the same.</summary>
    public void Agree()
    {
        Assert.Equal(Known(Player.All<OvMainRoom>(), Player.All<OvMainCharacter>()),
            visit.Ask(() => Known(Ship.OvShip!.Rooms.Cast<OvRoom>(), Ship.OvShip!.Characters)));
        Assert.Equal((Stored(Minerals), Stored(Gas), Player.Get<OvUser>().Credits),
            visit.Ask(() =>
                (My.Ship.TotalMinerals, My.Ship.TotalGas, My.Purse.Ridudiv)));
        Assert.Equal(Ship.OvShip!.Rooms.Where(room => room.RoomStatus != RoomStatus.Inventory).Select(room => room.RoomId).Order(),
            Ship.roomEntities.OfType<RoomMainEntity>().Select(room => room.Id).Order());
        Assert.Equal((false, false), visit.Ask(() => (MainSceneUIManager.Instance!.mouseAttached, AlertController.IsAnyAlertOpen)));
        Assert.True(Game.Named("uiLayer").Interactable);
        Assert.Empty(Display.hand.mouseAttachment.Children);
        Assert.Empty(Game.Stage.FindAll<SpriteRenderFlashEffect>());
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    private SceneObject? First<T>() where T : Component => Game.Stage.FindAll<T>().MinBy(static card => card.Object.Box.Offset.X)?.Object;

    private static string[] Known(IEnumerable<OvRoom> rooms, IEnumerable<OvCharacter> crew) =>
    [
        .. rooms.OrderBy(room => room.RoomId).Select(room => room.RoomStatus == RoomStatus.Inventory
            ? $"{room.RoomId}: {room.RoomDesignId} stored"
            : $"{room.RoomId}: {room.RoomDesignId} at {room.Column} {room.Row} with {room.ModuleItemIdsString}"),
        .. crew.OrderBy(member => member.CharacterId).Select(member => $"{member.CharacterId} in {member.RoomId} with {member.ItemIds}"),
    ];

    private int Stored(int design) => Player.All<OvMainItem>().First(item => item.ItemDesignId == design).Quantity;
}
