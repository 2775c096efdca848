using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Social;

namespace Orvane.Game.Net.Transport.Designs;

/// <summary>All that the signed-in player owns, in one reply.</summary>
public sealed partial class DataUnionManager
{
    /// <summary>Brings all records of the signed-in player and hands each kind to its manager.</summary>
    public void DownloadCombinedData(Action<Outcome>? del) => Send(
        Request.Get("/UserService/ListAllUserDataFirst").With("userId", My.User.Id).Authorised(), del,
        reply =>
        {
            // The game has begun anew since it asked, and will ask again.
            if (My.ShipIfAny is not { } ship) return;
            Forget();
            ReadRecords(reply.Text, ship);
        });

    /// <summary>Forgets the tables that come whole; all others are merged into what the game has.</summary>
    private static void Forget()
    {
        ResearchManager.Instance.ClearData();
        GalaxyManager.Instance.systemExplorationDict.Clear();
        MissionManager.Instance.completedMissionEventDict.Clear();
        SituationManager.Instance.ClearSituationData();
        BattleManager.Instance.pvpBattles.Clear();
        BattleManager.Instance.missionBattles.Clear();
    }

    private static void ReadRecords(string text, OvMainShip ship) => new ReplyScanner()
        .On("Achievements", AchievementManager.Instance.ParseAchievements)
        .On("Researches", ResearchManager.Instance.ParseResearches)
        .On("Messages", static xml => MessageManager.Instance.ParseXMLMessages(xml))
        .On("UserStarSystems", GalaxyManager.Instance.ParseUserStarSystems)
        .On("StarSystemMarkers", GalaxyManager.Instance.ParseSystemMarkers)
        .On("UserMarkers", GalaxyManager.Instance.ParseUserMarkers)
        .On("Tasks", TaskManager.Instance.ParseTasks)
        .On("AllianceTasks", TaskManager.Instance.ParseAllianceTasks)
        .On("MissionEvent", MissionManager.Instance.ParseCompletedMissionEvent)
        .On("Situations", SituationManager.Instance.ParseSituations)
        .On("UserSkins", SkinManager.Instance.ParseUserSkins)
        .On("Battle", BattleManager.Instance.ParseBattleToCollection)
        .On<OvMainItem>(item => ship.AddItemToShip(item))
        .On("Characters", static xml =>
        {
            foreach (OvMainCharacter member in CharacterManager.Instance.ParseCharacters<OvMainCharacter>(xml))
                CharacterManager.Instance.AddCharacter(member);
        })
        .On("Rooms", xml =>
        {
            foreach (OvMainRoom room in RoomManager.Instance.ParseRooms<OvMainRoom>(xml))
                if (!ship.HasRoom(room.RoomId)) ship.AddRoom(room);
            ship.InitializeRoomModules();
        })
        .On<OvCharacterAction>(CharacterManager.TakeOrder)
        .On<OvRoomAction>(RoomManager.TakeOrder)
        .Scan(text);
}
