using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Regional.League;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Startup;

/// <summary>
/// Makes what the server tells part of the game: each kind of record goes to whoever keeps it. What isn't named here is asked for whenever
/// somebody looks at it.
/// </summary>
internal static class ChangedRecords
{
    /// <summary>Both count down to the end of a construction, each by its own clock. What the room makes begins with it.</summary>
    private static readonly string[] ownClock =
    [
        nameof(OvRoom.RoomId), nameof(OvRoom.RoomDesignId), nameof(OvRoom.UpgradeRoomDesignId), nameof(OvRoom.ServerRoomStatus),
        nameof(OvRoom.PreviousSkinId), nameof(OvRoom.ManufactureStartDate), nameof(OvRoom.ManufactureString),
        nameof(OvRoom.ManufactureBill),
    ];

    /// <summary>All that the player has, when a game begins.</summary>
    /// <param name="forget">Makes room for it.</param>
    public static void Begin(string records, OvMainShip ship, Action forget)
    {
        Keepers().On<OvMainItem>(item => ship.AddItemToShip(item))
            .On<OvMainRoom>(room =>
            {
                if (ship.GetRoomByRoomId(room.RoomId) is not { } held) ship.AddRoom(room);
                // What it has finished since doesn't lie in the stacks that came with it.
                else (held.ManufactureString, held.ManufactureStartDate) = (room.ManufactureString, room.ManufactureStartDate);
            })
            .On<OvMainCharacter>(static member =>
            {
                member.InitializeCharacter();
                CharacterManager.Instance.AddCharacter(member);
            })
            .On<OvMessage>(static line => MessageManager.Instance.AddNewMessage(line, isPusher: false))
            .On<OvBattle>(BattleManager.Instance.AddToLog)
            .On<OvMissionEvent>(static step => MissionManager.Instance.Complete([step])).ScanWhole(records, forget);
        ship.InitializeRoomModules();
    }

    /// <summary>A list that somebody has asked for.</summary>
    public static void Keep(string records)
    {
        OvAlliance? fleet = null;
        Keepers().On<OvAlliance>(told => fleet = told)
            .On<OvFriend>(FriendManager.Instance.UpdateFriend)
            .On<OvMessage>(static line => MessageManager.Instance.AddNewMessage(line, isPusher: false)).Scan(records);
        FollowFleet(fleet);
    }

    /// <param name="isAtRest">
    /// Nothing is under way. Before that, whoever has asked may be about to show what becomes of things that stand in the scene, so these
    /// keep their places, and nobody is told of news.
    /// </param>
    public static void Take(string records, bool isAtRest)
    {
        bool isRebuilt = false, hasFought = false, hasFriends = false, isNearerGoal = false, isPurseOther = false;
        OvAlliance? fleet = null;
        List<OvMessage> lines = [];
        FactoryCount made = new();
        // Of what was moved twice there may be two records. The older one would take back what the player sees.
        Dictionary<(string Kind, int Id), Func<bool>> newest = [];
        Keepers().On<OvMainRoom>(room => newest[("Room", room.RoomId)] = () => Update(room, isAtRest, made))
            .On<OvMainCharacter>(member => newest[("Character", member.CharacterId)] = () => Update(member, isAtRest))
            .On<OvMainItem>(item =>
            {
                Update(item);
                made.Hear(item);
                isPurseOther |= item.ItemDesign?.ItemType is ItemType.StarDiamond or ItemType.ElectricArc;
            })
            .On<OvAchievement>(goal => isNearerGoal |= AchievementManager.Instance.UpdateAchievement(goal))
            .On<OvAlliance>(told => fleet = told)
            .On<OvMessage>(lines.Add)
            .On<Letter>(Letters.Deliver)
            .On("Friend", _ => hasFriends = true)
            .On("Battle", _ => hasFought = true)
            .On<GoneRecord>(gone =>
            {
                hasFriends |= gone.Kind == "Friend";
                newest.Remove((gone.Kind, gone.Id));
                Forget(gone, isAtRest);
            }).Scan(records);
        foreach (Func<bool> update in newest.Values) isRebuilt |= update();
        if (isNearerGoal) AchievementManager.Instance.OnAchievementUpdate?.Invoke();
        FollowFleet(fleet);
        if (My.ShipIfAny is { } ship)
        {
            ship.InitializeRoomModules();
            ship.InitializeCharacterItems();
        }
        if (!isAtRest) return;
        lines.ForEach(Hear);
        if (isPurseOther) LeagueMenus.CountPurse();
        // These lists show more than the records say.
        if (hasFriends) FriendManager.Instance.GetFriends(null);
        if (hasFought) BattleManager.Instance.GetBattles();
        if (isRebuilt && $"{GameController.CurrentScene}" == HomeScene.Name) HomeScene.Return();
    }

    /// <summary>Who keeps which kind of records, as far as nobody has to see them at once.</summary>
    private static ReplyScanner Keepers() => new ReplyScanner()
        .On<OvUser>(Update)
        .On<OvMainShip>(Update)
        .On<OvResearch>(ResearchManager.Instance.AddObjectToResearchDict)
        .On<OvAchievement>(static goal => AchievementManager.Instance.UpdateAchievement(goal))
        .On<OvTask>(TaskManager.Instance.UpdateTask)
        .On<AllianceTask>(TaskManager.Instance.UpdateTask)
        .On<TaskDesign>(TaskManager.Instance.UpdateDesign)
        .On<Situation>(SituationManager.Instance.UpdateSituation)
        .On<OvSystemMarker>(static marker => GalaxyManager.Instance.StoreMarker(marker))
        .On<UserMarker>(GalaxyManager.Instance.Store)
        .On<OvUserStarSystem>(GalaxyManager.Instance.Store)
        .On<UserSkin>(SkinManager.Instance.Take)
        .On<UserFleetCollection>(AllianceManager.Instance.Take)
        .On<OvCharacterAction>(CharacterManager.TakeOrder)
        .On<OvRoomAction>(RoomManager.TakeOrder);

    /// <summary>The player may have been taken into another fleet, or out of theirs.</summary>
    private static void FollowFleet(OvAlliance? told)
    {
        int fleet = My.User.AllianceId;
        if (My.Fleet is { } last && last.AllianceId != fleet) MessageManager.Instance.ForgetFleet();
        if (fleet == 0 && My.Fleet != null) AllianceManager.Instance.ResetCurrentAlliance();
        if (told != null && told.AllianceId == fleet) AllianceManager.Instance.PlayerOvAlliance = told;
    }

    /// <summary>Of letters and gifts the player hears as if they had been told in time.</summary>
    private static void Hear(OvMessage line)
    {
        if (line.ActivityType == ActivityType.Actioned) MessageManager.Instance.Forget(line.MessageId);
        else MessageManager.Instance.AddNewMessage(line, line.MessageType == MessageType.System || line.ActivityType == ActivityType.Gift);
    }

    private static void Update(OvUser told)
    {
        if (told.UserType == UserType.UserTypeDisabled) AlertController.TellOfDeletion();
        else My.User.MapAllDataFromUser(told);
    }

    /// <summary>Takes up an item that somebody has sent, or that comes back from the market.</summary>
    private static void Update(OvMainItem told)
    {
        if (My.ShipIfAny is { } ship && (ship.ShipId == told.ShipId || !My.Place.TakesDeliveries && ShipManager.IsHere(told)))
            ship.AddItemToShip(told);
    }

    /// <summary>
    /// The game takes over a finished hull when it begins anew. Until then that is ready, and what comes late of the wait for it is older.
    /// </summary>
    private static void Update(OvMainShip told)
    {
        if (My.ShipIfAny is not { } ship || told.ShipId != ship.ShipId || told.UpgradeShipDesignId == ship.ShipDesignId) return;
        if (told.ShipDesignId == ship.UpgradeShipDesignId)
            (told.ShipDesignId, told.UpgradeShipDesignId, told.UpgradeStartDate) = (ship.ShipDesignId, told.ShipDesignId, default);
        ship.MapFrom(told);
    }

    /// <summary>True when the room looks otherwise than the player sees it.</summary>
    private static bool Update(OvMainRoom told, bool isAtRest, FactoryCount made)
    {
        if (My.ShipIfAny is not { } ship || told.ShipId != ship.ShipId) return false;
        OvRoom? held = ship.GetRoomByRoomId(told.RoomId) ?? RoomManager.KnowByNumber(ship, told);
        // Aboard the next hull it stands elsewhere.
        if (held != null && ship.UpgradeShipDesignId != 0 && HullWorks.TimeLeft(My.User, ship) <= 0)
            (told.Row, told.Column) = (held.Row, held.Column);
        bool isOther = held == null ? told.IsPlaced : LookOf(held) != LookOf(told);
        if (isOther && !isAtRest) return false;
        OvMainRoom? factory = held as OvMainRoom;
        if (factory != null) made.Before(told, factory);
        if (held == null) ship.AddRoom(told);
        else if (!isOther && held.RoomDesignId != told.RoomDesignId) held.CopyFrom(told, ownClock);
        else held.CopyFrom(told, nameof(OvRoom.RoomId));
        if (factory != null) made.After(factory);
        return isOther;
    }

    private static (int Design, int Row, int Column, int Skin, bool IsStored) LookOf(OvRoom room) =>
        (room.UpgradeRoomDesignId != 0 ? room.UpgradeRoomDesignId : room.RoomDesignId, room.Row, room.Column, room.CurrentSkinId,
            room.ServerRoomStatus == RoomStatus.Inventory);

    /// <summary>True when somebody stands elsewhere than the player sees them. Whoever comes aboard does so by themselves.</summary>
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
        bool hasMoved = held.RoomId != told.RoomId, wasAboard = held.RoomId != 0;
        if (hasMoved && !isAtRest) return false;
        held.CopyFrom(told);
        held.InitializeCharacter();
        return hasMoved && wasAboard;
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
                    if (member.Character is { IsBorrowedCrew: true }) member.RemoveDonatedCrew(true);
                    else
                    {
                        CrewQuarters.Dismiss(member);
                        member.Object?.Destroy();
                    }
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
