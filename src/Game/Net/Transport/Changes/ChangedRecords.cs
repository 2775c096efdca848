using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Net.Transport.Changes;

/// <summary>Hands each kind of record that has changed behind the game's back to whoever keeps it.</summary>
internal static class ChangedRecords
{
    /// <summary>What isn't named here is asked for whenever somebody looks at it.</summary>
    public static void Take(string records)
    {
        bool isRebuilt = false, hasFought = false, hasFriends = false, isFleetOther = false, isNearerGoal = false, isPurseOther = false;
        List<OvMessage> lines = [];
        new ReplyScanner().On<OvUser>(SettingsManager.Update)
            .On<OvMainShip>(Update)
            .On<OvMainRoom>(room => isRebuilt |= Update(room))
            .On<OvMainCharacter>(member => isRebuilt |= Update(member))
            .On<OvMainItem>(item =>
            {
                SettingsManager.Update(item);
                isPurseOther |= item.ItemDesign?.ItemType is ItemType.StarDiamond or ItemType.ElectricArc;
            })
            .On<OvResearch>(ResearchManager.Instance.AddObjectToResearchDict)
            .On<OvAchievement>(goal =>
            {
                isNearerGoal = true;
                AchievementManager.Instance.UpdateAchievement(goal);
            })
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
                Forget(gone);
            }).Scan(records);
        if (isNearerGoal) AchievementManager.Instance.OnAchievementUpdate?.Invoke();
        FollowFleet(isFleetOther);
        lines.ForEach(Hear);
        if (isPurseOther) LeagueMenus.CountPurse();
        // These lists show more than the records say.
        if (hasFriends) FriendManager.Instance.GetFriends(null);
        if (hasFought) BattleManager.Instance.GetBattles();
        My.Ship.InitializeRoomModules();
        My.Ship.InitializeCharacterItems();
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
        if (told.ShipId == My.Ship.ShipId) My.Ship.MapFrom(told);
    }

    /// <summary>True when the room looks otherwise than the player sees it.</summary>
    private static bool Update(OvMainRoom told)
    {
        if (told.ShipId != My.Ship.ShipId) return false;
        OvRoom? held = My.Ship.GetRoomByRoomId(told.RoomId);
        if (held == null)
        {
            My.Ship.AddRoom(told);
            return told.IsPlaced;
        }
        bool isOther = LookOf(held) != LookOf(told);
        // Both count down to the end of a construction, each by its own clock.
        if (!isOther && held.RoomDesignId != told.RoomDesignId) held.ConstructionStartDate = told.ConstructionStartDate;
        else held.CopyFrom(told, nameof(OvRoom.RoomId));
        return isOther;
    }

    private static (int Design, int Row, int Column, int Skin, bool IsStored) LookOf(OvRoom room) =>
        (room.UpgradeRoomDesignId != 0 ? room.UpgradeRoomDesignId : room.RoomDesignId, room.Row, room.Column, room.CurrentSkinId,
            room.ServerRoomStatus == RoomStatus.Inventory);

    /// <summary>True when somebody stands elsewhere than the player sees them. Newcomers step aboard by themselves.</summary>
    private static bool Update(OvMainCharacter told)
    {
        if (told.ShipId != My.Ship.ShipId) return false;
        if (My.Ship.OvMainCharacters.FirstOrDefault(member => member.CharacterId == told.CharacterId) is not { } held)
        {
            told.InitializeCharacter();
            AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(told.CharacterDesign), endAction: _ =>
            {
                // Another reply may have brought them meanwhile.
                if (My.Ship.GetCharacterbyCharacterId(told.CharacterId) == null) CharacterManager.Instance.AddCharacter(told);
            }, showBlackOverlay: false);
            return false;
        }
        bool hasMoved = held.RoomId != told.RoomId;
        held.CopyFrom(told);
        held.InitializeCharacter();
        return hasMoved;
    }

    private static void Forget(GoneRecord gone)
    {
        switch (gone.Kind)
        {
            case "Room" when My.Ship.OvMainRooms.FirstOrDefault(room => room.RoomId == gone.Id) is { } room:
                My.Ship.RemoveRoom(room);
                break;
            case "Character":
                if (MainSceneController.Instance?.playerShipEntity?.characterEntities.Find(member => member.Id == gone.Id) is { } member)
                {
                    CrewQuarters.Dismiss(member);
                    member.Object?.Destroy();
                }
                CharacterManager.Instance.RemoveCharacter(gone.Id);
                break;
            case "Item" when My.Ship.OvMainItems.FirstOrDefault(item => item.ItemId == gone.Id) is { } item:
                My.Ship.OvMainItems.Remove(item);
                break;
            case "Research": ResearchManager.Instance.RemoveResearch(gone.Id); break;
            case "StarSystemMarker": GalaxyManager.Instance.galaxyMap.RemoveMarker(gone.Id); break;
            case "Message": MessageManager.Instance.Forget(gone.Id); break;
        }
    }
}
