using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>A room of the player's own ship: it builds, produces and has something to collect.</summary>
public partial class RoomMainEntity : RoomEntity
{
    private bool isCountingDown;
    private int shownSeconds = -1;

    public override List<CharacterEntity> friendlyCharactersInRoom { get; } = [];

    public OvMainRoom? OvMainRoom => Room as OvMainRoom;

    /// <summary>Work goes on at home, and on the way there from a battle.</summary>
    private static bool IsAtHome =>
        BattleManager.Instance.currentBattle == null || GameController.CurrentScene == GameSceneName.LoadingScene;

    public override void Appear()
    {
        if (Room is not { } room) return;
        CheckRoomResources();
        // Its time may have run out while the player was elsewhere: then it is finished now.
        if (isMainSceneEntity && room.ServerRoomStatus is RoomStatus.Building or RoomStatus.Upgrading) StartRoomConstructionTimer();
    }

    public override void Live(float seconds)
    {
        FollowModules();
        GatherNews(seconds);
        CountDown();
        ShowProgress(seconds);
        ResourceGeneration(seconds);
        BridgeResourceChecker(seconds);
    }

    public override ModuleEntity CreateModule(OvItem moduleItem) => new ModuleMainEntity();

    /// <summary>Starts what the room does over time.</summary>
    public void CheckRoomResources()
    {
        if (RoomDesign is not { } design || GameController.CurrentScene == GameSceneName.LeagueMainScene) return;
        // Whoever looks at other ships finds only the fleet's prints there.
        bool isOwn = shipEntity?.OvShip == My.ShipIfAny;
        bool produces = isOwn && (design.ManufactureType is ItemType.Mineral or ItemType.Gas || design.RoomType == RoomType.Supply)
            || (design.RoomType == RoomType.Printer && !UserManager.stationLogin);
        if (produces) StartResourceGeneration();
        else if (isOwn && design.RoomType == RoomType.Bridge) StartBridgeResourceCheck();
        if (design.ManufactureType == ItemType.Capacity) StartCapacityManufacture();
        if (isOwn && design.RoomType == RoomType.Research && ResearchManager.Instance.GetCurrentResearch(false) != null)
            StartResearchCheck();
    }

    public void StartRoomConstructionTimer()
    {
        shownSeconds = -1;
        ShowCountdown(true);
        Object?.Get<Image>()?.Show(RoomDesign?.ConstructionSprite);
    }

    public void StopRoomConstructionTimer() => ShowCountdown(false);

    /// <summary>It takes the place of the room's name.</summary>
    private void ShowCountdown(bool isShown)
    {
        isCountingDown = isShown;
        Figure?.timerText?.Active = isShown;
        Figure?.logo?.Active = !isShown;
        Figure?.text?.Active = !isShown;
    }

    /// <summary>The room is what it was to become, or again what it was.</summary>
    public void ConstructionFinished(bool canceled)
    {
        if (Room is not { } room || shipEntity?.OvShip is not { } ship) return;
        if (Object is { } picture) SoundManager.Instance.PlaySound("constructionComplete.ogg", picture.Box.WorldPosition, isGlobal: false);
        room.RoomStatus = RoomStatus.Normal;
        if (canceled)
        {
            room.UpgradeRoomDesignId = 0;
            room.CurrentSkinId = room.PreviousSkinId;
        }
        RoomDesign? design = canceled ? room.RoomDesign : room.UpgradeToRoomDesign ?? room.RoomDesign;
        // What it makes counts from then on, however late the player sees it.
        DateTime end = canceled || design == null ? My.Now : room.ConstructionStartDate.AddSeconds(design.ConstructionTime);
        RoomManager.Instance.ReplaceRoomNew(ship, this, design, constructing: false, isMainSceneEntity, room.CurrentSkinId);
        room.ManufactureStartDate = end;
        if (room.RoomType == RoomType.Engine) shipEntity.Figure?.CreateOrRefreshThrusters();
        RefreshDisplay();
        TellTutorial();
    }

    private void CountDown()
    {
        if (!isCountingDown || Room is not { } room) return;
        double left = room.ConstructionTimeRemaining;
        if ((int)left != shownSeconds && Figure?.timerText?.Get<Text>() is { } timer)
            timer.Value = SharedManager.Instance.ConvertTimeToString(shownSeconds = (int)left);
        if (left > 0) return;
        StopRoomConstructionTimer();
        ConstructionFinished(canceled: false);
    }

    private void RefreshDisplay()
    {
        if (MainSceneUIManager.Instance is not { } display) return;
        if (Object != null && display.selectedObject == Object) display.Deselect(Object);
    }
}
