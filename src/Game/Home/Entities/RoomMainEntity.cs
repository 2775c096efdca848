using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Home.Entities;

/// <summary>A room of the player's own ship: it builds, produces and has something to collect.</summary>
public partial class RoomMainEntity : RoomEntity
{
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
        if (RoomDesign is not { } design || !My.Place.Facilities.Produces) return;
        // Whoever looks at other ships finds only the fleet's prints there.
        bool isOwn = shipEntity?.OvShip == My.ShipIfAny;
        bool produces = isOwn && (design.RoomType == RoomType.Supply
                || design.ManufactureType is ItemType.Mineral or ItemType.Gas && My.Place.Offers.Mines)
            || (design.RoomType == RoomType.Printer && My.Place.Facilities.Prints);
        if (produces) StartResourceGeneration();
        else if (isOwn && design.RoomType == RoomType.Bridge) StartBridgeResourceCheck();
        if (design.ManufactureType == ItemType.Capacity) StartCapacityManufacture();
        if (isOwn && design.RoomType == RoomType.Research && ResearchManager.Instance.GetCurrentResearch(false) != null)
            StartResearchCheck();
    }
}
