/*
 * Downloads the player's ship and everything aboard it, then has faults in it corrected.
 * DownloadShip has to come first, since items, crew and rooms are all added to that ship.
 * DownloadUserTables fetches the rest, either as one bundle or as a list of separate requests,
 * then starts the preload of the next scene and initializes the ship. SetRight reads the finished
 * crew and promotions, so it belongs after both.
 */
using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;
using Orvane.Game.Store;

namespace Orvane.Game.Startup;

/// <summary>What the player owns: first the ship, then all else; and what the server has to set right about it.</summary>
public sealed partial class DownloadSceneController
{
    /// <summary>
    /// The ship takes its fleet from My.User, so the player must be signed in by now. A ship that
    /// isn't an OvMainShip ends in an exception, and playerOvShip keeps its former value.
    /// </summary>
    private async Task DownloadShip()
    {
        // Before anybody asks what the player has.
        await Hear<Outcome>(BattleManager.Instance.TellLastMission);
        OvShip ship = await Fetch<OvShip>(told => ShipManager.Instance.DownloadShip(told, UserManager.Instance.userLogin.UserId),
            log: "Failed Ship Download");
        ship.TakeFleetOf(My.User);
        ShipManager.Instance.playerOvShip = ship as OvMainShip ?? throw new InvalidOperationException("The server knows of no ship.");
    }

    /// <summary>
    /// Without a ship the tables are skipped, but the next scene is still chosen, normally the one
    /// for creating a captain.
    /// </summary>
    private async Task DownloadUserTables()
    {
        if (HasShip)
            await PassThrough(IsUnion ? [() => FetchBundle(Hear<Outcome>(DataUnionManager.Instance.DownloadCombinedData))] : UserTables());
        // With this there, the next scene can be prepared.
        PreloadNextScene();
        My.Ship.InitializeShip();
    }

    /// <summary>
    /// Returns functions, not running tasks, so PassThrough decides when each request goes out.
    /// GetBattles is the exception: it is called while the list is built, and nothing here waits
    /// for it.
    /// </summary>
    private Func<Task>[] UserTables()
    {
        BattleManager.Instance.GetBattles();
        Action<Action<Outcome>>[] tables =
        [
            AchievementManager.Instance.DownloadAchievements, ResearchManager.Instance.DownloadResearches,
            MessageManager.Instance.ListImportantMessagesFromServer, GalaxyManager.Instance.DownloadUserStarSystems,
            GalaxyManager.Instance.DownloadMarkerData, TaskManager.Instance.DownloadTasks,
            MissionManager.Instance.DownloadCompletedMissionEvents, SituationManager.Instance.DownloadSituations,
            SkinManager.Instance.DownloadUserSkins,
        ];
        return [.. tables.Select(AskingForTable), DownloadItems, DownloadCharacters, DownloadRooms];
    }

    private async Task DownloadItems()
    {
        foreach (OvMainItem item in await Fetch<List<OvMainItem>>(ItemManager.Instance.DownloadItems, deletesData: false,
            log: "Failed Items Download"))
            My.Ship.AddItemToShip(item);
    }

    /// <summary>
    /// Crew already aboard is recognized by CharacterId and left alone: with 7 aboard and 7 and 9
    /// arriving, only 9 is added. The actions are fetched last, when their crew is there.
    /// </summary>
    private async Task DownloadCharacters()
    {
        foreach (OvMainCharacter member in await Fetch<Stack<OvMainCharacter>>(CharacterManager.Instance.DownloadCharacters))
            if (My.Ship.OvMainCharacters.All(known => known.CharacterId != member.CharacterId)) My.Ship.OvMainCharacters.Add(member);
        await Fetch(told => CharacterManager.Instance.DownloadCharacterActions(told, My.Ship.ShipId));
    }

    /// <summary>
    /// Rooms that the ship has are skipped. The modules are initialized once the last room is in
    /// and before the actions of the rooms are asked for.
    /// </summary>
    private async Task DownloadRooms()
    {
        foreach (OvMainRoom room in await Fetch<Stack<OvMainRoom>>(RoomManager.Instance.DownloadRooms))
            if (!My.Ship.HasRoom(room.RoomId)) My.Ship.AddRoom(room);
        My.Ship.InitializeRoomModules();
        await Fetch(told => RoomManager.Instance.DownloadRoomActions(told, My.Ship.ShipId));
    }

    /// <summary>What the server refuses to set right keeps nobody from playing.</summary>
    private async Task SetRight()
    {
        // Equipment that its owner can't wear goes back to the hold.
        string faulty = string.Join(',', My.Ship.Characters.SelectMany(static member =>
            member.EquippedItems.Where(static item => item.ItemDesign?.IsGear == false).Select(_ => member.CharacterId)));
        // The list has one id per faulty item, not per crew member: two bad items on 12 and one on
        // 15 give "12,12,15". Items without a design aren't counted, since null == false doesn't
        // hold. The outcome is ignored.
        if (faulty.Length > 0) await Hear<Outcome>(told => CharacterManager.Instance.FixInvalidEquipment(faulty, told));
        if (HasShip && PromotionManager.Instance.GetValidPromotion() is { PromotionType: PromotionType.VIP })
            await Hear<Outcome>(PromotionManager.Instance.FixUserPromotions);
    }
}
