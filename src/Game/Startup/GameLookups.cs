using System.Collections.Frozen;
using Orvane.Game.Adventure;
using Orvane.Game.Ai;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.SeasonPass;
using Orvane.Game.Social;
using Orvane.Game.Store;
using Orvane.Model.Rules.Galaxy;

namespace Orvane.Game.Startup;

/// <summary>How the game's records reach designs, owners and the time: each kind through the manager that keeps it.</summary>
public sealed class GameLookups : Lookups
{
    private static readonly GameLookups shared = new();
    private static readonly SubjectHooks hooks = new();

    private static readonly FrozenDictionary<Type, Source> sources = new Source[]
    {
        new Source<ShipDesign>(id => ShipManager.Instance.GetShipDesignById(id), () => ShipManager.Instance.GetShipDesignList()),
        new Source<RoomDesign>(id => RoomManager.Instance.GetRoomDesignById(id), () => RoomManager.Instance.roomDesignList),
        new Source<RoomDesignSprite>(null,
            () => [.. RoomManager.Instance.roomDesignSpriteDictionary.Values.SelectMany(sprites => sprites)]),
        new Source<OvRoomDesignPurchase>(null, () => RoomManager.Instance.roomDesignPurchaseList),
        new Source<MissileDesign>(id => RoomManager.Instance.GetMissileDesignById(id), () => RoomManager.Instance.missileDesignList),
        new Source<CraftDesign>(id => RoomManager.Instance.GetCraftDesignById(id), () => RoomManager.Instance.craftDesignList),
        new Source<ItemDesign>(id => ItemManager.Instance.GetItemDesignByID(id), () => ItemManager.Instance.GetItemDesignsList()),
        new Source<CharacterDesign>(id => CharacterManager.Instance.GetCharacterDesignByID(id),
            () => CharacterManager.Instance.GetAllCharacterDesigns()),
        new Source<OvCharacter>(id => CharacterManager.Instance.GetCharacterByID(id)),
        new Source<CharacterDesignAction>(null, () => CharacterManager.Instance.GetAllCharacterDesignActions()),
        new Source<CollectionDesign>(id => CollectionManager.Instance.GetCollectionDesignById(id),
            () => CollectionManager.Instance.GetCollectionDesignList()),
        new Source<ResearchDesign>(id => ResearchManager.Instance.GetResearchDesignById(id),
            () => ResearchManager.Instance.GetResearchDesigns()),
        new Source<OvResearch>(null, () => ResearchManager.Instance.GetAllResearches()),
        new Source<TrainingDesign>(id => TrainingManager.Instance.GetTrainingDesignById(id),
            () => TrainingManager.Instance.GetTrainingDesignList()),
        new Source<ConditionTypeDesign>(id => AIManager.Instance.GetConditionTypeByID(id),
            () => AIManager.Instance.GetConditionTypeList()),
        new Source<ActionTypeDesign>(id => AIManager.Instance.GetActionTypeByID(id), () => AIManager.Instance.GetActionTypeList()),
        new Source<SpriteDesign>(id => SpriteManager.Instance.GetSpriteById(id)),
        new Source<OvAnimation>(id => AnimationManager.Instance.GetAnimationByID(id)),
        new Source<OvBackground>(id => SceneViewManager.Instance.GetBackgroundById(id)),
        new Source<Skin>(id => SkinManager.Instance.GetSkinBySkinId(id), () => SkinManager.Instance.GetSkinDesigns()),
        new Source<SkinSet>(id => SkinManager.Instance.GetSkinSetById(id), () => SkinManager.Instance.GetSkinSets()),
        new Source<UserSkin>(null, () => SkinManager.Instance.GetUserSkinsByUserId(My.User.Id)),
        new Source<UserLogin>(null, () => [UserManager.Instance.userLogin]),
        new Source<StarSystemDesign>(id => GalaxyManager.Instance.GetStarSystemDesignById(id),
            () => GalaxyManager.Instance.GetStarSystemDesignList()),
        new Source<StarSystemLinkDesign>(null, () => GalaxyManager.Instance.GetStarSystemLinkDesignList()),
        new Source<OvUserStarSystem>(id => GalaxyManager.Instance.systemExplorationDict.GetValueOrDefault(id),
            () => GalaxyManager.Instance.GetAllUserStarSystems()),
        new Source<OvSystemMarker>(null, () => GalaxyManager.Instance.galaxyMap.GetAllSystemMarkers()),
        new Source<MissionDesign>(id => MissionManager.Instance.GetMissionDesignById(id),
            () => MissionManager.Instance.GetAllMissionDesigns()),
        new Source<SituationDesign>(id => SituationManager.Instance.GetSituationDesignById(id)),
        new Source<Situation>(null, () => SituationManager.Instance.Situations),
        new Source<ChallengeDesign>(id => ChallengeManager.Instance.GetChallengeDesignById(id),
            () => ChallengeManager.Instance.GetChallengeDesigns()),
        new Source<TaskDesign>(id => TaskManager.Instance.GetTaskDesignById(id)),
        new Source<AllianceTask>(null, () => TaskManager.Instance.GetAllianceTasks()),
        new Source<AchievementDesign>(id => AchievementManager.Instance.GetAchievementDesignById(id),
            () => AchievementManager.Instance.GetAchievementDesignList()),
        new Source<SeasonDesign>(id => SeasonManager.Instance.GetSeasonDesignById(id), () => SeasonManager.Instance.GetSeasonDesigns()),
        new Source<DivisionDesign>(id => TournamentManager.Instance.divisionDesignDict.GetValueOrDefault(id)),
        new Source<RewardDesign>(null, () => RewardManager.Instance.GetRewardDesignList()),
        new Source<OvPromotionDesign>(id => PromotionManager.Instance.GetPromotionDesignByID(id),
            () => PromotionManager.Instance.Promotions),
        new Source<OvLeague>(null, () => LeagueManager.Instance.Leagues),
        new Source<OvAlliance>(null, () => AllianceManager.Instance.GetTopAlliances()),
    }.ToFrozenDictionary(source => source.Type);

    public override DateTime CurrentTime => My.Now;
    public override OvUser CurrentUser => My.User;
    public override OvMainShip? PlayerShip => My.ShipIfAny;
    public override OvShip? TestPlayerShip => ShipManager.Instance.TestPlayerShip;
    public override OvBattle? CurrentBattle => BattleManager.Instance.currentBattle;
    public override BattleReport? CurrentBattleReport => BattleManager.Instance.currentBattleReport;
    public override Setting Setting => SettingsManager.Instance.settings;
    public override bool IsRegional => Configuration.isChinaBuild;
    public override bool IsAtStarbase => UserManager.stationLogin;
    public override bool IsInLeague => UserManager.leagueLogin;
    public override bool ShowsAllOffers => Configuration.showAllBankOffers;

    /// <summary>For a <see cref="GameRun"/>, which calls it whenever its code begins to run.</summary>
    public static void Enter()
    {
        Current = shared;
        GameHooks.Current = hooks;
    }

    public override T? Find<T>(int id) where T : class => id == 0 ? null : For<T>().Find?.Invoke(id);
    public override IReadOnlyList<T> ListOf<T>() => For<T>().List?.Invoke() ?? [];

    public override StarMap ShipWays => GalaxyManager.Instance.GenerateMapDictionary();
    public override StarMap MarkerWays => GalaxyManager.Instance.GenerateMapDictionaryForMarkers();

    public override UserMarker? FindUserMarker(int starSystemMarkerId) =>
        GalaxyManager.Instance.GetUserMarkerByUserIdAndStarSystemMarkerId(CurrentUser.Id, starSystemMarkerId);

    public override SpriteDesign? FindSprite(string key) => SpriteManager.GetSpriteByKey(key);
    public override void OnUserMerged(OvUser user) => UserManager.Instance.userMerged?.Invoke();
    public override string Translate(string text) => text.Translate();
    public override string Translate(string text, params object?[] values) => text.Translate(values);
    public override void Warn(string text) => GameRun.Current.Log.Warning(text);

    private static Source<T> For<T>() => sources.GetValueOrDefault(typeof(T)) as Source<T>
        ?? throw new NotSupportedException($"No manager is known to keep records of {typeof(T).Name}: name it in {nameof(GameLookups)}.");

    private abstract record Source(Type Type);

    /// <summary>One of the two may be missing where nothing asks for it.</summary>
    private sealed record Source<T>(Func<int, T?>? Find, Func<IReadOnlyList<T>>? List = null) : Source(typeof(T));
}
