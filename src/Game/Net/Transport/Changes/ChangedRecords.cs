using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Net.Transport.Changes;

/// <summary>
/// Makes what the server tells part of the game: each kind of record goes to whoever keeps it. What isn't named here is asked for whenever
/// somebody looks at it.
/// </summary>
internal static class ChangedRecords
{
    /// <param name="isAtRest">
    /// Nothing is under way. Before that, whoever has asked may be about to show what becomes of things that stand in the scene, so these
    /// keep their places, and nobody is told of news.
    /// </param>
    public static void Take(string records, bool isAtRest)
    {
        bool isRebuilt = false, hasFought = false, hasFriends = false, isFleetOther = false, isNearerGoal = false, isPurseOther = false;
        List<OvMessage> lines = [];
        new ReplyScanner().On<OvUser>(SettingsManager.Update)
            .On<OvMainShip>(Update)
            .On<OvMainRoom>(room => isRebuilt |= Update(room, isAtRest))
            .On<OvMainCharacter>(member => isRebuilt |= Update(member, isAtRest))
            .On<OvMainItem>(item =>
            {
                SettingsManager.Update(item);
                isPurseOther |= item.ItemDesign?.ItemType is ItemType.StarDiamond or ItemType.ElectricArc;
            })
            .On<OvResearch>(ResearchManager.Instance.AddObjectToResearchDict)
            .On<OvAchievement>(goal => isNearerGoal |= AchievementManager.Instance.UpdateAchievement(goal))
            .On<OvTask>(TaskManager.Instance.UpdateTask)
            .On<AllianceTask>(TaskManager.Instance.UpdateTask)
            .On("Alliance", _ => isFleetOther = true)
            .On<Situation>(SituationManager.Instance.UpdateSituation)
            .On<OvSystemMarker>(marker => GalaxyManager.Instance.StoreMarker(marker))
            .On("UserMarker", GalaxyManager.Instance.ParseUserMarker)
            .On("UserStarSystem", GalaxyManager.Instance.ParseUserStarSystem)
            .On("UserSkin", SkinManager.Instance.ParseUserSkin)
            .On<OvMessage>(lines.Add)
            .On("Friend", _ => hasFriends = true)
            .On("Battle", _ => hasFought = true)
            .On<GoneRecord>(gone =>
            {
                hasFriends |= gone.Kind == "Friend";
                Forget(gone, isAtRest);
            }).Scan(records);
        if (isNearerGoal) AchievementManager.Instance.OnAchievementUpdate?.Invoke();
        if (isPurseOther) LeagueMenus.CountPurse();
        if (My.ShipIfAny is { } ship)
        {
            ship.InitializeRoomModules();
            ship.InitializeCharacterItems();
        }
        if (!isAtRest) return;
        FollowFleet(isFleetOther);
        lines.ForEach(Hear);
        // These lists show more than the records say.
        if (hasFriends) FriendManager.Instance.GetFriends(null);
        if (hasFought) BattleManager.Instance.GetBattles();
        if (isRebuilt && $"{GameController.CurrentScene}" == HomeScene.Name) HomeScene.Return();
    }

    /// <summary>The player may have been taken into a fleet, or out of it. How large and good it is only the server can say.</summary>
    private static void FollowFleet(bool isOther)
    {
        bool isElsewhere = My.User.AllianceId != (My.Fleet?.AllianceId ?? 0);
        if (!isOther && !isElsewhere) return;
        if (isElsewhere) MessageManager.Instance.ForgetFleet();
        if (My.User.AllianceId == 0) AllianceManager.Instance.ResetCurrentAlliance();
        else UserManager.Instance.GetCurrentUser(null);
    }

    /// <summary>Of letters and gifts the player hears as if they had been told in time.</summary>
    private static void Hear(OvMessage line)
    {
        if (line.ActivityType == ActivityType.Actioned) MessageManager.Instance.Forget(line.MessageId);
        else MessageManager.Instance.AddNewMessage(line, line.MessageType == MessageType.System || line.ActivityType == ActivityType.Gift);
    }

    private static void Update(OvMainShip told)
    {
        if (My.ShipIfAny is { } ship && told.ShipId == ship.ShipId) ship.MapFrom(told);
    }

    /// <summary>True when the room looks otherwise than the player sees it.</summary>
    private static bool Update(OvMainRoom told, bool isAtRest)
    {
        if (My.ShipIfAny is not { } ship || told.ShipId != ship.ShipId) return false;
        OvRoom? held = ship.GetRoomByRoomId(told.RoomId) ?? RoomManager.KnowByNumber(ship, told);
        bool isOther = held == null ? told.IsPlaced : LookOf(held) != LookOf(told);
        if (isOther && !isAtRest) return false;
        if (held == null) ship.AddRoom(told);
        // Both count down to the end of a construction, each by its own clock.
        else if (!isOther && held.RoomDesignId != told.RoomDesignId) held.ConstructionStartDate = told.ConstructionStartDate;
        else held.CopyFrom(told, nameof(OvRoom.RoomId));
        return isOther;
    }

    private static (int Design, int Row, int Column, int Skin, bool IsStored) LookOf(OvRoom room) =>
        (room.UpgradeRoomDesignId != 0 ? room.UpgradeRoomDesignId : room.RoomDesignId, room.Row, room.Column, room.CurrentSkinId,
            room.ServerRoomStatus == RoomStatus.Inventory);

    /// <summary>True when somebody stands elsewhere than the player sees them. Newcomers step aboard by themselves.</summary>
    private static bool Update(OvMainCharacter told, bool isAtRest)
    {
        if (My.ShipIfAny is not { } ship || told.ShipId != ship.ShipId) return false;
        if (ship.GetCharacterbyCharacterId(told.CharacterId) is not { } held)
        {
            told.InitializeCharacter();
            // Whoever has asked for them shows them, too.
            if (isAtRest) FetchAndWelcome(told);
            else CharacterManager.Instance.AddCharacter(told);
            return false;
        }
        bool hasMoved = held.RoomId != told.RoomId;
        if (hasMoved && !isAtRest) return false;
        held.CopyFrom(told);
        held.InitializeCharacter();
        return hasMoved;
    }

    private static void FetchAndWelcome(OvMainCharacter newcomer) =>
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(newcomer.CharacterDesign), endAction: _ =>
        {
            // Another reply may have brought them meanwhile.
            if (My.Ship.GetCharacterbyCharacterId(newcomer.CharacterId) == null) CharacterManager.Instance.AddCharacter(newcomer);
        }, showBlackOverlay: false);

    private static void Forget(GoneRecord gone, bool isAtRest)
    {
        switch (gone.Kind)
        {
            case "Room" when isAtRest && My.ShipIfAny?.OvMainRooms.FirstOrDefault(room => room.RoomId == gone.Id) is { } room:
                My.Ship.RemoveRoom(room);
                break;
            case "Character":
                if (isAtRest && MainSceneController.Instance?.playerShipEntity?.characterEntities.Find(member => member.Id == gone.Id)
                    is { } member)
                {
                    CrewQuarters.Dismiss(member);
                    member.Object?.Destroy();
                }
                CharacterManager.Instance.RemoveCharacter(gone.Id);
                break;
            case "Item" when My.ShipIfAny?.OvMainItems.FirstOrDefault(item => item.ItemId == gone.Id) is { } item:
                // Menus may still show it.
                item.Quantity = 0;
                My.Ship.OvMainItems.Remove(item);
                break;
            case "Research": ResearchManager.Instance.RemoveResearch(gone.Id); break;
            case "StarSystemMarker": GalaxyManager.Instance.galaxyMap.RemoveMarker(gone.Id); break;
            case "Message": MessageManager.Instance.Forget(gone.Id); break;
        }
    }
}
