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
using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Social;
using Orvane.Game.Store;

namespace Orvane.Game.Startup;

/// <summary>What the player owns: first the ship, then all else; and what the server has to set right about it.</summary>
public sealed partial class DownloadSceneController
{
    /// <summary>How many requests fetch the player's tables when they come one by one.</summary>
    private const int numberOfUserTables = 14;

    private void DownloadShip()
    {
        OvsDebug.LogWarning("Downloading Ship");
        ShipManager.Instance.DownloadShip(Then<OvShip>(ended =>
        {
            if (!ended.Succeeded)
            {
                Stop("Oops", ended.Message);
                return;
            }
            OvShip ship = ended.Value;
            OvUser user = My.User;
            ship.AllianceId = user.AllianceId;
            ship.AllianceName = user.AllianceName;
            ship.AllianceSpriteId = user.AllianceSpriteId;
            ShipManager.Instance.playerOvShip = ship as OvMainShip;
            StartUserTableDownloads();
        }), UserManager.Instance.userLogin.UserId);
    }

    private void StartUserTableDownloads()
    {
        ShowStep("User Tables");
        if (My.ShipIfAny is not { } ship) throw new InvalidOperationException("The server knows of no ship.");
        if (ship.ShipId == 0)
        {
            completedDownloadCount += UserCount;
            PreloadNextScene();
            CheckTableProgress();
        }
        else if (IsUnion) DownloadAndPreload(DataUnionManager.Instance.DownloadCombinedData);
        else DownloadUserTables();
    }

    /// <summary>With this there, the next scene can be prepared.</summary>
    private void DownloadAndPreload(Action<Action<Outcome>> download) =>
        download(Then(ended =>
        {
            if (ended.Succeeded) PreloadNextScene();
            CompleteXMLDownload(ended);
        }));

    private void DownloadTables(params ReadOnlySpan<Action<Action<Outcome>>> downloads)
    {
        foreach (Action<Action<Outcome>> download in downloads) download(Then(CompleteXMLDownload));
    }

    private void DownloadUserTables()
    {
        DownloadTables(AchievementManager.Instance.DownloadAchievements, ResearchManager.Instance.DownloadResearches);
        DownloadAndPreload(MessageManager.Instance.ListImportantMessagesFromServer);
        DownloadTables(GalaxyManager.Instance.DownloadUserStarSystems, GalaxyManager.Instance.DownloadMarkerData,
            TaskManager.Instance.DownloadTasks, MissionManager.Instance.DownloadCompletedMissionEvents,
            SituationManager.Instance.DownloadSituations, SkinManager.Instance.DownloadUserSkins);
        BattleManager.Instance.GetBattles();
        ItemManager.Instance.DownloadItems(Take<List<OvMainItem>>(items => items.ForEach(item => My.ShipIfAny?.AddItemToShip(item)),
            deletesData: false));
        CharacterManager.Instance.DownloadCharacters(Take<Stack<OvMainCharacter>>(crew =>
        {
            foreach (OvMainCharacter member in crew)
                if (My.Ship.OvMainCharacters.All(known => known.CharacterId != member.CharacterId)) My.Ship.OvMainCharacters.Add(member);
        }, () => DownloadTables(handler => CharacterManager.Instance.DownloadCharacterActions(handler, My.Ship.ShipId))));
        RoomManager.Instance.DownloadRooms(Take<Stack<OvMainRoom>>(rooms =>
        {
            foreach (OvMainRoom room in rooms)
                if (!My.Ship.HasRoom(room.RoomId)) My.Ship.AddRoom(room);
            My.Ship.InitializeRoomModules();
        }, () => DownloadTables(handler => RoomManager.Instance.DownloadRoomActions(handler, My.Ship.ShipId))));
    }

    /// <summary>Merges what the player owns into the ship, and counts it.</summary>
    private Action<Outcome<T>> Take<T>(Action<T> merge, Action? next = null, bool deletesData = true) where T : class =>
        Then<T>(ended =>
        {
            if (!ended.Succeeded)
            {
                Stop("Oops", ended.Message, deletesData);
                return;
            }
            merge(ended.Value);
            CompleteXMLDownload(ended);
            next?.Invoke();
        });

    /// <summary>Equipment that its owner can't wear goes back to the hold.</summary>
    private void VerifyCharacterEquipment()
    {
        string faulty = string.Join(',', (My.ShipIfAny?.Characters ?? []).SelectMany(member =>
            member.EquippedItems.Where(item => item.ItemDesign?.IsGear == false).Select(_ => member.CharacterId)));
        if (faulty.Length == 0) VerifyUserPromotions();
        else CharacterManager.Instance.FixInvalidEquipment(faulty, _ => Try(VerifyUserPromotions));
    }

    private void VerifyUserPromotions()
    {
        if (My.ShipIfAny is not { ShipId: > 0 }
            || PromotionManager.Instance.GetValidPromotion() is not { PromotionType: PromotionType.VIP })
        {
            DownloadAssetFiles();
            return;
        }
        PromotionManager.Instance.FixUserPromotions(Then(_ => DownloadAssetFiles()));
    }
}
