/*
 * Ties each request that can be sent aboard a starbase to a deed, and each deed to the lowest rank
 * whose rights allow it. One table, deeds, feeds two lookups that are built once, when the class
 * is first used: byRequest answers DeedOf and Requests, lowestRanks answers RankFor. A caller goes
 * from request to deed to rank, and must stop at HelmDeed.None, because RankFor has no entry for
 * it and throws. Static fields are initialized from top to bottom, so ranks and deeds must stay
 * above the lookups that read them.
 */
using System.Collections.Frozen;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

/// <summary>
/// Who may do what at the helm of a fleet's starbase. The game asks before it offers something there, the server before it answers. A
/// request that doesn't stand here is one that everybody makes aboard their own ship.
/// </summary>
public static class HelmRules
{
    /// <summary>
    /// Enum.GetValues sorts by numeric value, so the ranks stand from lowest to highest, the order
    /// in which FleetRanks compares them too. The search in lowestRanks takes the first match and
    /// relies on this. None and Starbase are left out, so neither can come out as the lowest rank
    /// for a deed; Candidate stays in and is tried like the others.
    /// </summary>
    private static readonly AllianceMembership[] ranks =
        [.. Enum.GetValues<AllianceMembership>()
            .Where(static rank => rank is not (AllianceMembership.None or AllianceMembership.Starbase))];

    /// <summary>
    /// Each row holds a deed, the test that a rank's rights must pass, and the requests that count
    /// as that deed. A new deed needs a row of its own, or RankFor throws for it; a new request
    /// belongs in exactly one row. Where a row tests two rights, one rank must hold both:
    /// SetMembership can approve an applicant as well as turn them away, and FleetRanks.MayGive
    /// asks canApprove for the one and canKick for the other.
    /// </summary>
    private static readonly (HelmDeed Deed, Func<AlliancePermissions, bool> Right, string[] Requests)[] deeds =
    [
        (HelmDeed.Board, static rights => rights.canView,
        [
            // What a game asks when it starts: the starbase has an account like everybody.
            "/AchievementService/ListAchievementsOfAUser", "/BattleService/ListMissionBattles", "/BattleService/ListPvPAndLLPvPBattles",
            "/GalaxyService/ListStarSystemMarkersAndUserMarkers", "/GalaxyService/ListUserStarSystems",
            "/MessageService/ListImportantMessagesForUser", "/MissionService/ListCompletedMissionEvents",
            "/SituationService/ListSituations", "/TaskService/ListTasksOfAUser", "/UserService/ListAllUserDataFirst",
            "/WebApi/CompositeService/GetCharacterCompositeDesigns", "/WebApi/CreateUserAndAI/GetBeginnerAI",
            // A raid can be watched, and shown to others.
            "/BattleService/GetBattle2", "/BattleService/VerifyReplayBattle",
            "/MessageService/SendAllianceReplay", "/MessageService/ShareReplayFriend",
            "/AllianceService/GetAlliance", "/AllianceService/GetUser", "/AllianceService/ListAlliancesByChampionshipScoreRanking",
            "/AllianceService/ListAlliancesByRanking", "/AllianceService/ListAlliancesWithDivision",
            "/AllianceService/ListCharactersGivenInAlliance", "/AllianceService/ListUsers2", "/AllianceService/SearchAlliances",
            "/MessageService/ListMessagesForChannelKey", "/MessageService/ListSystemMessagesForUser3", "/UserService/ListFriends",
            "/CharacterService/FixInvalidEquipment", "/CharacterService/ListAllCharactersOfUser",
            "/CharacterService/ListCharacterActionsByShipId", "/CharacterService/MarkCharactersNotNew",
            // Its own crew is everybody's to look after.
            "/CharacterService/RemoveItem", "/CharacterService/SetFlags", "/CharacterService/UnequipItems", "/CharacterService/WearItem",
            "/WebApi/CharacterService/UpdateTagFlags",
            "/ItemService/FixUnsynchronizedItems", "/ItemService/ListItemsOfAShip", "/ItemService/MarkItemsNotNew",
            "/LiveOpsService/GetTodayLiveOps2", "/ResearchService/ListAllResearches",
            "/RoomService/CollectAllResources", "/RoomService/CollectResources3", "/RoomService/CollectSalvageItems",
            "/RoomService/ListAllRoomActionsOfShip", "/RoomService/ListRoomsViaAccessToken",
            "/ShipService/GetCurrentResources", "/ShipService/GetShipByUserId", "/ShipService/InspectShip2", "/ShipService/InspectStarbase",
            "/ShipService/SpeedUpShipHp",
            "/LadderService/FindUserRanking", "/LadderService/ListUsersByChampionshipScoreRanking", "/LadderService/ListUsersByRanking",
            "/MessageService/ListPrivateMessages", "/PromotionService/FixUserPromotions", "/UserService/PurchaseRidudiv4",
            "/UserService/CanMakePurchase", "/UserService/GenerateQuickSDKGameOrder", "/MessageService/UpdateUnreadMessages",
            "/MessageService/ActionMessage", "/MessageService/MarkAsRead",
            "/UserService/ConfirmGreeting", "/UserService/AddStatus", "/UserService/RemoveStatus",
            "/UserService/GetCurrentUser", "/UserService/HeartBeat4", "/UserService/ListChanges", "/UserService/ListUserSkins",
            "/UserService/PusherAuth",
            // Whatever is paid for in supplies asks for its own rank.
            "/UserService/ConvertRidudivToSupply",
            "/UserService/SubmitQuiz", "/UserService/UpdateUserLanguageKey", "/heartbeatSocket", "/messageSocket",
        ]),
        (HelmDeed.DeployCrew, static rights => rights.canDeployCrew, ["/CharacterService/MoveCharacterToRoom"]),
        (HelmDeed.MoveRooms, static rights => rights.canMoveRoom, ["/RoomService/MoveRoom", "/RoomService/SwapRoom"]),
        (HelmDeed.RemoveRooms, static rights => rights.canRemoveRoom, ["/RoomService/RemoveRoom"]),
        (HelmDeed.BuildRooms, static rights => rights.canBuildRoom,
            ["/RoomService/BuyRoom2", "/RoomService/CancelRoomUpgrade", "/RoomService/UpgradeRoom2"]),
        (HelmDeed.RushRooms, static rights => rights.canSpeedUpBuild,
        [
            "/RoomService/SpeedUpRoomConstructionUsingBoostGauge", "/RoomService/SpeedUpRoomConstructionUsingCredits",
            "/UserService/RushBoostGauge", "/WebApi/RoomService/SpeedUpRoomConstructionUsingItem",
            "/WebApi/UserService/RushBoostGaugeByItem",
        ]),
        (HelmDeed.DeployItems, static rights => rights.canDeployItem,
            ["/ItemService/ActivateItem3", "/ItemService/CombineItem4", "/ItemService/ConsumeItem2", "/ItemService/DeleteItem3",
                "/ItemService/RepairBrokenModules", "/RoomService/MoveItemIdToRoom2", "/RoomService/UpdateItemIdsForRoom2"]),
        (HelmDeed.Paint, static rights => rights.canPaint,
            ["/RoomService/SetRoomSkin", "/ShipService/CustomiseShip3", "/ShipService/UpdateShipSkin", "/ShipService/UpdateShipStickers",
                "/UserService/PurchaseSkin",
                "/UserService/SetAmmoSkins", "/UserService/SetSkin3"]),
        (HelmDeed.BuyAmmo, static rights => rights.canBuyAmmo,
            ["/RoomService/BuyMissile4", "/RoomService/RebuildAmmo3", "/RoomService/Refill2", "/RoomService/SetTargetManufactureString"]),
        (HelmDeed.RushAmmo, static rights => rights.canSpeedUpAmmo, ["/RoomService/SpeedUpBuildingMissilesUsingCredits"]),
        (HelmDeed.DiscardAmmo, static rights => rights.canDiscardAmmo, ["/ItemService/DeleteAmmo"]),
        (HelmDeed.EditOrders, static rights => rights.canEditAI,
        [
            "/CharacterService/CopyCharacterActions", "/CharacterService/CreateCharacterAction", "/CharacterService/DeleteCharacterAction",
            "/CharacterService/DeleteCharacterActions", "/CharacterService/EditCharacterAction", "/CharacterService/MoveCharacterAction",
            "/RoomService/CopyRoomActions", "/RoomService/CreateRoomAction", "/RoomService/DeleteRoomAction",
            "/RoomService/DeleteRoomActions", "/RoomService/EditRoomAction", "/RoomService/MoveRoomAction",
            "/WebApi/CreateUserAndAI/UseBeginnerAI",
        ]),
        (HelmDeed.Research, static rights => rights.canResearch, ["/ResearchService/AddResearch", "/ResearchService/CancelResearch"]),
        (HelmDeed.RushResearch, static rights => rights is { canResearch: true, canSpeedUpBuild: true },
            ["/ResearchService/SpeedUpResearchUsingBoostGauge", "/ResearchService/SpeedUpResearchUsingCredits",
                "/WebApi/ResearchService/SpeedUpResearchUsingItem"]),
        (HelmDeed.UpgradeShip, static rights => rights.canUpgradeShip,
            ["/ShipService/TransformShip", "/ShipService/UpgradeShip"]),
        (HelmDeed.RushShip, static rights => rights is { canSpeedUpBuild: true, canUpgradeShip: true },
            ["/ShipService/SpeedUpShipConstructionUsingBoostGauge", "/ShipService/SpeedUpShipUpgradeUsingCredits2"]),
        // Whoever answers may also say no.
        (HelmDeed.AnswerApplicants, static rights => rights is { canApprove: true, canKick: true }, ["/AllianceService/SetMembership"]),
    ];

    /// <summary>
    /// Turns the rows round, from request to deed. A request that stands in the table twice throws
    /// here, and the whole class then fails on first use. Keys match exactly, upper and lower case
    /// included. DeedOf gives the enum's default for an unknown request, which is None only as long
    /// as None stays the first member of HelmDeed. For example, "/RoomService/SwapRoom" gives
    /// MoveRooms.
    /// </summary>
    private static readonly FrozenDictionary<string, HelmDeed> byRequest =
        deeds.SelectMany(static row => row.Requests.Select(request => (request, row.Deed)))
            .ToFrozenDictionary(static row => row.request, static row => row.Deed);

    /// <summary>
    /// For each deed, tries the ranks from the lowest up and keeps the first whose rights pass the
    /// row's test. For RushResearch that is the first rank with both canResearch and
    /// canSpeedUpBuild, even if a lower one has either of them alone. A deed that no rank may do
    /// makes First throw, and the class fails on first use. Only the lowest rank is kept, so
    /// comparing a member's rank with it is right as long as higher ranks keep the same rights.
    /// </summary>
    private static readonly FrozenDictionary<HelmDeed, AllianceMembership> lowestRanks =
        deeds.ToFrozenDictionary(static row => row.Deed, static row => ranks.First(rank => row.Right(RightsOf(rank))));

    /// <summary>All that may be asked there.</summary>
    public static IEnumerable<string> Requests => byRequest.Keys;

    /// <summary>The lowest rank that may do it.</summary>
    public static AllianceMembership RankFor(HelmDeed deed) => lowestRanks[deed];

    /// <summary>What somebody does who sends that request.</summary>
    public static HelmDeed DeedOf(string request) => byRequest.GetValueOrDefault(request);

    /// <summary>
    /// Gives the rights that come with a rank alone, without any particular member. It runs only
    /// while lowestRanks is built, once for each rank tried.
    /// </summary>
    private static AlliancePermissions RightsOf(AllianceMembership rank)
    {
        // A new object for each rank, so that no right is carried over from the rank tried before.
        AlliancePermissions rights = new();
        // Fills the object in place; before this call the rights don't reflect the rank.
        rights.SetAllianceUserPermissions(rank);
        return rights;
    }
}
