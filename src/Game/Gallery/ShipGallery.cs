using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Gallery;

/// <summary>
/// The player's ship alone, open and with its crew at work, for those who look at it: "tools/view ShipGalleryScene --ship 3" draws
/// a ship of the tables, "--click Hull" closes it, and "--click Signs" shows all that can stand above its rooms and crew.
/// </summary>
public sealed class ShipGallery : Component
{
    private const int FirstSticker = 3741, Stickers = 6;

    private SceneObject stage = null!;
    private Camera camera = null!;
    private Canvas space = null!;

    public ShipMainEntity Ship { get; private set; } = null!;

    protected override void Awake() => space.Camera = camera;

    protected override void Start()
    {
        camera.Zoom = MathF.Max(1, MathF.Floor(MathF.Min(Stage.Screen.Width / 640f, Stage.Screen.Height / 360f)));
        Build(isMirrored: false);
    }

    private void Build(bool isMirrored)
    {
        SharedManager.Instance.DestroyAllChildObjects(stage);
        ShipManager.Instance.CreateMainShip(My.ShipIfAny, stage, null, ship =>
        {
            ship.CreateGridsNew(null, isMirrored, createGridObjects: true);
            RoomManager.Instance.CreateRendererRooms(isBattle: false, ship, null, (_, _, _) => { },
                createSmoke: false, isMainSceneEntity: true);
            ship.InitializeShip();
            ship.InitializeCrew(null, null);
            if (isMirrored) ship.FlipShip();
            ship.Figure!.CreateOrRefreshThrusters();
            ship.Figure.SetShipExteriorOpacity(0);
            ship.ShowShip(showExterior: false);
            Ship = (ShipMainEntity)ship;
            Ship.InitializeRoomCollectibles();
        });
    }

    private void Mirror() => Build(!Ship.isFlipped);

    /// <summary>The next wrap over the whole hull, stickers, another color, a fleet's flag, and the first skin of each room.</summary>
    private void Paint()
    {
        OvMainShip own = Ship.OvMainShip!;
        int[] wraps = [.. ItemManager.Instance.GetItemDesignsList().Where(static item => item.ItemSubType == ItemSubType.ShipSkin)
            .Select(static item => item.ItemDesignId)];
        own.SkinItemDesignId = wraps[(Array.IndexOf(wraps, own.SkinItemDesignId) + 1) % wraps.Length];
        own.HueValue = 0.3f;
        own.SkinOpacityValue = 1;
        own.AllianceId = 1;
        own.UsedStickers = [.. Enumerable.Range(0, Stickers)
            .Select(i => new OvSticker { itemDesignId = FirstSticker + i, xPos = (50 * i) - 125, yPos = i % 2 * 40, Scale = 1 + (i % 2) })];
        foreach (OvRoom room in own.Rooms)
            room.CurrentSkinId = SkinManager.Instance.GetSkinsOfTypeAndRootId(SkinType.RoomSkin, room.RoomDesign!.RootRoomDesignId)
                .FirstOrDefault()?.SkinId ?? 0;
        Build(Ship.isFlipped);
        Ship.Figure!.SetShipExteriorOpacity(1);
        Ship.ShowShip(showExterior: true);
    }

    private void WearGear()
    {
        ILookup<ItemSubType, ItemDesign> gear = ItemManager.Instance.GetItemDesignsList().Where(item => item.IsGear)
            .ToLookup(item => item.ItemSubType);
        foreach ((int i, CharacterEntity member) in Ship.characterEntities.Index())
            foreach (IGrouping<ItemSubType, ItemDesign> kind in gear) member.Figure?.WearView(kind.ElementAt(i % kind.Count()), kind.Key);
    }

    private void ToggleHull() => Ship.ShowShip(showExterior: Ship.Figure!.shipExterior!.Alpha == 0);

    private void ShowSigns()
    {
        foreach (RoomEntity room in Ship.roomEntities) room.Figure?.RunActivateAnimation();
        foreach ((int i, CharacterEntity member) in Ship.characterEntities.Index())
        {
            if (member is not { Character: { } record, Figure: { } figure }) continue;
            switch (i % 5)
            {
                case 0: figure.ShowDialogWithMessage("The lift stopped to think."); break;
                case 1: figure.ShowBubbleAnimation(); break;
                case 2:
                    record.TrainingDesignId = 1;
                    record.TrainingEndDate = My.Now.AddMinutes(7);
                    if (Ship.roomEntities.Find(static room => room.RoomDesign?.RoomType == RoomType.Training) is { } gym)
                        CharacterManager.Instance.MoveCrewToRoom(member, gym, Ship);
                    break;
                case 3:
                    figure.OnPointer(PointerMoment.Enter);
                    figure.showsStats = i == 3;
                    if (i == 3) figure.ShowStatsPanel();
                    break;
                default:
                    record.AvailableDate = My.Now.AddHours(3);
                    break;
            }
        }
    }
}
