using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>All that a player owns, in one reply and each kind alone.</summary>
internal static class PlayerDataAnswers
{
    private const int ListedMissions = 25;

    /// <summary>
    /// Orders come after the crew and the rooms that have them, and tasks after what the fleet has done for them: whoever hears of one
    /// that is done is told at once.
    /// </summary>
    [Serves("/UserService/ListAllUserDataFirst")]
    private static Reply ListAll(Player player) => new Reply()
        .With("Achievements", Goals.Of(player))
        .With("Researches", player.All<OvResearch>())
        .With("Messages", ImportantMessages(player))
        .With("UserStarSystems", player.All<OvUserStarSystem>())
        .With("StarSystemMarkers", player.All<OvSystemMarker>())
        .With("UserMarkers", player.All<UserMarker>())
        .With("AllianceTasks", FleetTasks.Of(player))
        .With("Tasks", TaskBook.Of(player))
        .With(CompletedEvents(player))
        .With("Situations", SituationBook.Of(player))
        .With("UserSkins", player.All<UserSkin>())
        .With("UserFleetCollections", player.IsStarbase ? [] : Prints.Of(player))
        .With(BattleLogAnswers.ListOf(player, isMission: false, BattleLog.Longest, 0))
        .With(BattleLogAnswers.ListOf(player, isMission: true, ListedMissions, 0))
        .With(player.All<OvMainItem>())
        .With("Characters", player.All<OvMainCharacter>())
        .With("Rooms", player.All<OvMainRoom>())
        .With(CrewOrders(player))
        .With(RoomOrders(player));

    [Serves("/AchievementService/ListAchievementsOfAUser")]
    private static Reply ListAchievements(Player player) => new Reply().With("Achievements", Goals.Of(player));

    [Serves("/ResearchService/ListAllResearches")]
    private static Reply ListResearches(Player player) => new Reply().With("Researches", player.All<OvResearch>());

    [Serves("/MessageService/ListImportantMessagesForUser")]
    private static Reply ListImportantMessages(Player player) => new Reply().With("Messages", ImportantMessages(player));

    [Serves("/GalaxyService/ListUserStarSystems")]
    private static Reply ListExplored(Player player) => new Reply().With("UserStarSystems", player.All<OvUserStarSystem>());

    [Serves("/GalaxyService/ListStarSystemMarkersAndUserMarkers")]
    private static Reply ListMarkers(Player player) =>
        new Reply().With("StarSystemMarkers", player.All<OvSystemMarker>()).With("UserMarkers", player.All<UserMarker>());

    [Serves("/TaskService/ListTasksOfAUser")]
    private static Reply ListTasks(Player player) =>
        new Reply().With("AllianceTasks", FleetTasks.Of(player)).With("Tasks", TaskBook.Of(player));

    [Serves("/MissionService/ListCompletedMissionEvents")]
    private static Reply ListCompletedEvents(Player player) => new(CompletedEvents(player));

    [Serves("/SituationService/ListSituations")]
    private static Reply ListSituations(Player player) => new Reply().With("Situations", SituationBook.Of(player));

    [Serves("/UserService/ListUserSkins")]
    private static Reply ListSkins(Player player) => new Reply().With("UserSkins", player.All<UserSkin>());

    [Serves("/ItemService/ListItemsOfAShip")]
    private static Reply ListItems(Player player) => new Reply().With("Items", player.All<OvMainItem>());

    [Serves("/CharacterService/ListAllCharactersOfUser")]
    private static Reply ListCrew(Player player) => new Reply().With("Characters", player.All<OvMainCharacter>());

    [Serves("/CharacterService/ListCharacterActionsByShipId")]
    private static Reply ListCrewOrders(Player player) => new Reply().With("CharacterActions", CrewOrders(player));

    [Serves("/RoomService/ListRoomsViaAccessToken")]
    private static Reply ListRooms(Player player) => new Reply().With("Rooms", player.All<OvMainRoom>());

    [Serves("/RoomService/ListAllRoomActionsOfShip")]
    private static Reply ListRoomOrders(Player player) => new Reply().With("RoomActions", RoomOrders(player));

    /// <summary>Results that have a scene of their own, and what no game has shown yet. Nobody plays those aboard a starbase.</summary>
    private static IEnumerable<OvMessage> ImportantMessages(Player player)
    {
        if (player.IsStarbase) return [];
        Expeditions.EndTold(player);
        Expeditions.GiveBackBroken(player);
        MonthEnd.Settle(player);
        Surprises.Call(player);
        return player.All<OvMessage>()
            .Where(message =>
                message is { MessageType: MessageType.Tournament or MessageType.Mission, ActivityType: not ActivityType.Actioned }
                    or { IsUnread: true })
            .Concat(new Market(player.World).SoldBy(player));
    }

    private static IEnumerable<OvMissionEvent> CompletedEvents(Player player)
    {
        HashSet<int> completed = [.. player.Get<OvUser>().CompletedMissionEventIds];
        return completed.Count == 0 ? [] : player.World.Tables.All<MissionDesign>()
            .SelectMany(mission => mission.MissionEvents).Where(step => completed.Contains(step.MissionEventId))
            .Select(step => step.For(player));
    }

    private static IEnumerable<OvCharacterAction> CrewOrders(Player player) =>
        player.All<OvMainCharacter>().SelectMany(member => member.CharacterActions);

    private static IEnumerable<OvRoomAction> RoomOrders(Player player) => player.All<OvMainRoom>().SelectMany(room => room.RoomActions);
}
