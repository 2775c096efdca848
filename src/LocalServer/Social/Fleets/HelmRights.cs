using Orvane.Model.Records.Account;

namespace Orvane.LocalServer;

/// <summary>
/// What a member's rank lets them do at the helm of the starbase.
/// What isn't named here nobody does there: it is for their own ship.
/// </summary>
internal static class HelmRights
{
    private static readonly (Func<AlliancePermissions, bool> Right, string[] Requests)[] known =
    [
        (static rights => rights.canView,
        [
            "/AllianceService/ListCharactersGivenInAlliance", "/AllianceService/ListUsers2",
            "/AllianceService/GetAlliance", "/AllianceService/GetUser", "/CharacterService/FixInvalidEquipment",
            "/CharacterService/MarkCharactersNotNew", "/ItemService/FixUnsynchronizedItems", "/ItemService/MarkItemsNotNew",
            "/LiveOpsService/GetTodayLiveOps2", "/ShipService/GetCurrentResources", "/ShipService/GetShipByUserId",
            "/UserService/GetCurrentUser", "/UserService/HeartBeat4", "/UserService/ListChanges", "/UserService/PusherAuth",
            "/UserService/UpdateUserLanguageKey", "/heartbeatSocket", "/messageSocket",
        ]),
        (static rights => rights.canDeployCrew, ["/CharacterService/MoveCharacterToRoom"]),
        (static rights => rights.canMoveRoom, ["/RoomService/MoveRoom", "/RoomService/SwapRoom"]),
        (static rights => rights.canRemoveRoom, ["/RoomService/RemoveRoom"]),
        (static rights => rights.canBuildRoom,
            ["/RoomService/BuyRoom2", "/RoomService/UpgradeRoom2", "/RoomService/CancelRoomUpgrade", "/RoomService/Rename2"]),
        (static rights => rights.canSpeedUpBuild,
            ["/RoomService/SpeedUpRoomConstructionUsingCredits", "/RoomService/SpeedUpRoomConstructionUsingBoostGauge"]),
        (static rights => rights.canBuyAmmo,
            ["/RoomService/BuyMissile4", "/RoomService/SetTargetManufactureString", "/RoomService/RebuildAmmo3", "/RoomService/Refill2",
                "/UserService/ConvertRidudivToSupply"]),
        (static rights => rights.canSpeedUpAmmo, ["/RoomService/SpeedUpBuildingMissilesUsingCredits"]),
        (static rights => rights.canDiscardAmmo, ["/ItemService/DeleteAmmo"]),
        (static rights => rights.canDeployItem,
            ["/RoomService/MoveItemIdToRoom2", "/RoomService/UpdateItemIdsForRoom2", "/ItemService/RepairBrokenModules"]),
        (static rights => rights.canPaint,
            ["/RoomService/SetRoomSkin", "/ShipService/CustomiseShip3", "/ShipService/UpdateShipSkin", "/ShipService/UpdateShipStickers"]),
        (static rights => rights.canResearch, ["/ResearchService/AddResearch", "/ResearchService/CancelResearch"]),
        (static rights => rights is { canResearch: true, canSpeedUpBuild: true },
            ["/ResearchService/SpeedUpResearchUsingCredits", "/ResearchService/SpeedUpResearchUsingBoostGauge"]),
        (static rights => rights.canUpgradeShip, ["/ShipService/UpgradeShip", "/ShipService/TransformShip", "/ShipService/SpeedUpShipHp"]),
        (static rights => rights is { canSpeedUpBuild: true, canUpgradeShip: true },
            ["/ShipService/SpeedUpShipUpgradeUsingCredits2", "/ShipService/SpeedUpShipConstructionUsingBoostGauge"]),
        (static rights => rights.canEditAI,
        [
            "/RoomService/CopyRoomActions", "/RoomService/CreateRoomAction", "/RoomService/DeleteRoomAction",
            "/RoomService/DeleteRoomActions", "/RoomService/EditRoomAction", "/RoomService/MoveRoomAction",
            "/CharacterService/CopyCharacterActions", "/CharacterService/CreateCharacterAction", "/CharacterService/DeleteCharacterAction",
            "/CharacterService/DeleteCharacterActions", "/CharacterService/EditCharacterAction", "/CharacterService/MoveCharacterAction",
        ]),
    ];

    private static readonly Dictionary<string, Func<AlliancePermissions, bool>> byRequest =
        known.SelectMany(static entry => entry.Requests.Select(request => (request, entry.Right)))
            .ToDictionary(static entry => entry.request, static entry => entry.Right);

    /// <summary>True when the member may send the request. Lists are for everybody who is let in.</summary>
    public static bool Allow(OvUser member, string request) => byRequest.TryGetValue(request, out Func<AlliancePermissions, bool>? right)
        ? right(member.AlliancePermissions)
        : request[(request.LastIndexOf('/') + 1)..].StartsWith("List", StringComparison.Ordinal) && member.AlliancePermissions.canView;
}
