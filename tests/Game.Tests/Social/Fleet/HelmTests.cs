using Mono.Cecil;
using Mono.Cecil.Cil;
using Orvane.Game.Engine.Requests;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>The helm of the fleet's starbase.</summary>
public sealed class HelmTests
{
    /// <summary>What no screen at the starbase asks, by the beginning of the path: it is for the player's own ship.</summary>
    private static readonly string[] onlyAtHome =
    [
        "/AchievementService/C", "/BattleService/", "/ChallengeService/", "/DesignService/", "/GalaxyService/", "/HistoryService/",
        "/LeagueService/", "/LiveOpsService/GetCatalogQuantity", "/MarketService/", "/MissionService/", "/RewardService/", "/SeasonService/",
        "/SettingService/", "/StatsService/", "/TaskService/", "/TrainingService/", "/WebApi/",
        "/AllianceService/ApproveApplicant", "/AllianceService/BorrowCharacter", "/AllianceService/Create", "/AllianceService/Donate",
        "/AllianceService/GetControllingStarbaseUser", "/AllianceService/GiveCharacter", "/AllianceService/InteractWithStarbaseRoom",
        "/AllianceService/JoinAlliance", "/AllianceService/LeaveAlliance", "/AllianceService/SetMembership", "/AllianceService/UpdateAlliance2",
        // Guests are nobody's to change.
        "/CharacterService/BlendCharacter", "/CharacterService/ConsumeCharacter", "/CharacterService/CreateMissionCharacter",
        "/CharacterService/DeleteCharacter", "/CharacterService/Draw", "/CharacterService/PrestigeCharacters", "/CharacterService/RedeemItem2",
        "/CharacterService/SetFlags", "/CharacterService/SpeedUpEgg", "/CharacterService/UnequipItems", "/CharacterService/UpgradeCharacter",
        "/ItemService/ActivateRenameItem", "/ItemService/CombineItem4", "/ItemService/GiftItem",
        "/MessageService/ActionMessage", "/MessageService/Collect", "/MessageService/ListActiveMarketplaceMessages", "/MessageService/Send",
        "/MessageService/ShareReplayFriend",
        "/ShipService/ChooseShip2", "/ShipService/ClearShip", "/ShipService/ScanShip4", "/ShipService/UseSaveIndex",
        "/UserService/AddGamecenterFriends", "/UserService/AddRidudiv2", "/UserService/AuthorizeFirebaseToken", "/UserService/Collect",
        "/UserService/ConfirmAccountDeletionCode", "/UserService/ConvertRidudivToItem", "/UserService/DeleteAccount",
        "/UserService/DeviceLogin16", "/UserService/GenerateKey", "/UserService/NewAccount", "/UserService/OptOutLegendaryLeague",
        "/UserService/PurchaseCatalog2", "/UserService/Re", "/UserService/SearchUsers", "/UserService/SetA", "/UserService/SetCreatorCode",
        "/UserService/SetGenderType", "/UserService/SetRaceType", "/UserService/SetStarshipName2", "/UserService/SetT",
        "/UserService/SubmitQuiz", "/UserService/Use", "/UserService/VIPBoost", "/UserService/VerifyEmail",
    ];

    [Fact]
    public void The_table_of_the_helm_knows_every_request_of_the_game()
    {
        using AssemblyDefinition game = AssemblyDefinition.ReadAssembly(typeof(Request).Assembly.Location);
        IEnumerable<string> forgotten = game.MainModule.GetTypes().SelectMany(static type => type.Methods)
            .Where(static method => method.HasBody).SelectMany(static method => method.Body.Instructions)
            .Where(static instruction => instruction.OpCode == OpCodes.Ldstr).Select(static instruction => (string)instruction.Operand)
            .Where(static text => text.StartsWith('/') && text.Contains("Service/") && !text.EndsWith('/') && !text.Contains(' '))
            .Select(static path => path.Split('?')[0]).Distinct()
            .Where(static path => HelmRules.DeedOf(path) == HelmDeed.None
                && !onlyAtHome.Any(known => path.StartsWith(known, StringComparison.Ordinal)));
        Assert.Empty(forgotten.Order(StringComparer.Ordinal));
    }
}
