/*
 * Drives the panel of a room that makes ammo: the items on offer, the queue slots, the limits and
 * the price of a rush. Awake wires the slots, ShowMenu opens the panel, and Start sets up two
 * watches, one that redraws through UpdateAmmoCraftingMenu and one for the rush price and time.
 * Switching rooms and closing both go through AfterUpdate, so that pending changes are sent while
 * Subject is still the room they belong to. Room and Design are read from Subject at each use and
 * so follow a switch.
 */
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What a room makes, and what it makes next. The player can turn to the ship's other rooms of that kind.</summary>
public sealed partial class AmmoCraftingMenuPanel : MenuPanel<RoomMainEntity>
{
    private const float RefreshSeconds = 0.1f;

    public SceneObject pageLeftButton = null!, pageRightButton = null!;
    public ScrollList selectionList = null!;
    public List<AmmoCraftingQueue> queueSlots = [];
    public SceneObject rushPanel = null!;
    public Button rushButton = null!;
    public Image rushCostIcon = null!;
    public Text roomNameText = null!, rushCostText = null!, rushTimeText = null!, idleText = null!, queueLimitText = null!,
        storageLimitText = null!;

    /// <summary>The stacks that the room can add to, line by line.</summary>
    public List<OvItem> validItems = [];

    private OvMainRoom Room => Subject.OvMainRoom!;
    private RoomDesign Design => Room.RoomDesign!;

    private int FreeSpace => ManufactureQueue.FreeSpace(Room, My.Ship);

    /// <summary>The items that the room is good enough for.</summary>
    private IEnumerable<OvItem> OfferedItems => validItems.Where(item => ManufactureQueue.CanMake(Design, item.ItemDesign!));

    /// <summary>
    /// First throws if the ship has no ammo room, so one must exist when this is read.
    /// </summary>
    protected override RoomMainEntity Sample => MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
        .First(static room => room.Room?.RoomDesign?.IsAmmoRoom == true);

    public override void ShowMenu()
    {
        // A call while a panel of this type is shown leaves it and opens nothing.
        if (AmmoCraftingMenuPanel.Shown != null)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        // A step of 0 keeps the room, but still decides whether the page buttons are needed.
        SwitchAmmoCraftingRoom(0);
        RoomManager.Instance.CheckManufacture(My.Ship, () =>
        {
            // The panel may be gone by the time this is called.
            if (this.Exists()) UpdateAmmoCraftingMenu();
        });
    }

    /// <summary>Waits until the server knows what was called off.</summary>
    public override void CloseMenu() => AfterUpdate(base.CloseMenu);

    /// <summary>Turns to the next room that makes something, or the one before.</summary>
    public void SwitchAmmoCraftingRoom(int mod)
    {
        if (mod != 0) SoundManager.Click();
        AfterUpdate(() =>
        {
            // Gathered only after the wait, so that the list fits the state of the rooms at the
            // moment of the switch.
            RoomMainEntity[] rooms = [.. (Subject.shipEntity?.roomEntities ?? []).OfType<RoomMainEntity>()
                .Where(static room => room.Room is { RoomStatus: RoomStatus.Normal, RoomDesign.IsAmmoRoom: true })];
            pageLeftButton.Active = pageRightButton.Active = rooms.Length > 1;
            // A subject that isn't in the list, such as a room whose status isn't Normal, gives
            // -1, and the panel stays where it is.
            if (Array.IndexOf(rooms, Subject) is >= 0 and var place)
            {
                // Adding the length keeps a step back from going negative: with 3 rooms, place 0
                // and a step of -1 give 2 % 3 = 2, the last room.
                Take(rooms[(place + mod + rooms.Length) % rooms.Length]);
                if (mod != 0 && Subject.Object is { } picture)
                    MainSceneController.Instance?.SetFocusTarget(picture, animate: true, 0.5f, refocusOnShip: true);
            }
        });
    }

    /// <summary>Shows everything anew.</summary>
    public void UpdateAmmoCraftingMenu()
    {
        // The storage figures below are worked out from the ship, so its other rooms are brought
        // up to date as well.
        foreach (OvMainRoom room in My.Ship.OvMainRooms) room.UpdateManufactureQueue();
        // Sorting by root keeps the levels of one kind together. The cut comes after the sort, so
        // the highest root ids drop out first, and before the filter in OfferedItems.
        validItems = [.. Room.ValidManufactureItems.OrderBy(static item => item.ItemDesign!.RootItemDesignId)
            .Take(OvMainRoom.MostManufactureItems)];
        titleText!.Value = Design.RoomShortName;
        roomNameText.Value = Room.RoomName;
        selectionList.Show(OfferedItems);
        int kinds = Room.ManufactureItemQueue.Count;
        idleText.Object.Active = kinds == 0;
        foreach (AmmoCraftingQueue slot in queueSlots)
        {
            // Each kind in the queue takes one slot, and slots past the last kind are hidden.
            slot.Object.Active = slot.index < kinds;
            slot.room = Room;
            slot.UpdateUI();
            slot.UpdateBar();
        }
        queueLimitText.Value = TellLimit("Queue limit: {0}/{1}", Room.ManufactureSpaceUsed, Design.ManufactureCapacity);
        storageLimitText.Value = TellLimit("Storage limit: {0}/{1}",
            ManufactureQueue.StoreUsed(My.Ship, Design), My.Ship.GetMaxCapacityByRoomDesign(Design));
        UpdateTargetManufactureQueue();
    }

    /// <summary>
    /// The warning appears as soon as the limit is reached: 19/20 has none, 20/20 has it.
    /// </summary>
    private static string TellLimit(string words, int used, int most) =>
        words.Translate(used, most) + (used < most ? "" : $"  <color=orange>{"No space for more.".Translate()}</color>");

    protected override void Awake()
    {
        base.Awake();
        for (int i = 0; i < queueSlots.Count; i++)
        {
            // A copy for each pass. The loop shares one i, which would equal the number of slots
            // by the time of a click.
            int index = queueSlots[i].index = i;
            queueSlots[i].Object.Name = $"{nameof(AmmoCraftingQueue)}{i}";
            SceneObject slot = queueSlots[i].Object;
            Allow(PointerMoment.Down, SoundManager.Click);
            Allow(PointerMoment.Click, () => CancelCraftingQueueItem(index));
            Allow(PointerMoment.Hold, () => Run(KeepCanceling(index)));
            // Letting go needs no right, as it only ends the loop in KeepCanceling.
            SharedManager.Instance.SetEventTrigger(slot, PointerMoment.Up, _ => cancelPointerDown = false);

            // Whoever may not have anything made may not call it off either.
            void Allow(PointerMoment moment, Action action) => SharedManager.Instance.SetEventTrigger(slot, moment, _ =>
            {
                if (FleetRights.Has(HelmDeed.BuyAmmo)) action();
            });
        }
        OvResearch? collecting = ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.CollectAll);
        // Without a completed research of this type the pattern meets null and the target queue
        // stays hidden.
        targetQueuePanel.Active = collecting is { ResearchDesign.Argument: > 1 };
        rushCostIcon.SetPicture(RewardExtensions.RidudivSign);
        quantityPanel.Active = false;
    }

    /// <summary>
    /// The first watch boils the stacks down to sums, so that a change in one stack's quantity,
    /// skin or design shows without comparing lists. The second cuts the time to whole seconds for
    /// display but tests the uncut value: with 0.4 seconds left, Left is 0 and the rush panel still
    /// shows.
    /// </summary>
    protected override void Start()
    {
        // Research makes kinds better, and other racks room for more.
        Follow(() => (Subject, Room.ManufactureString, Room.TargetManufactureString, Stored: validItems.Sum(static item => item.Quantity),
            Skins: validItems.Sum(static item => item.SkinId), Kinds: validItems.Sum(static item => item.ItemDesignId),
            Most: My.Ship.GetMaxCapacityByRoomDesign(Design)), _ => UpdateAmmoCraftingMenu());
        Follow(() => (IsWorking: RemainingSeconds > 0, Left: (int)RemainingSeconds, RushPrice), rush =>
        {
            rushPanel.Active = rush.IsWorking;
            // A price of 0 reads as free, so the currency sign is hidden with it.
            rushCostIcon.Object.Active = rush.RushPrice > 0;
            rushCostText.Value = rush.RushPrice < 1 ? "Free".Translate() : rush.RushPrice.ToWholeString();
            rushTimeText.Value = SharedManager.Instance.ConvertTimeToString(rush.Left, TimeFormat.NoSuffix);
        }, RefreshSeconds);
    }
}
