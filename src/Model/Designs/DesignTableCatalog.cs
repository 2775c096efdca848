/*
 * Lists, for each table, the element that holds it, the name of its version and the path that
 * serves it, with the names of the query parameters but no values. Find searches the list from the
 * front by Name, not by element: "SkinDesigns" gives the entry for Skins. The comparison is exact,
 * case included, and a name that no entry has makes First throw an InvalidOperationException, so
 * callers must pass a known one. The elements are the labels that AllDesignsUnionContainer uses,
 * but ProductDesigns, ProductKeyDesigns and Planets have no property there.
 */
namespace Orvane.Model.Designs;

/// <summary>The tables of game data that a server hands out.</summary>
public static class DesignTableCatalog
{
    /// <summary>
    /// Built once, when the class is first used, and shared by all callers. The parameters differ
    /// from path to path and must be kept for each: Backgrounds takes no languageKey, Files no
    /// clientDateTime, and Leagues alone an accessToken. ProductDesigns and ProductKeyDesigns share
    /// ProductDesignVersion, so a version's name doesn't identify one table. Name is set only where
    /// clients call a table other than its element, for StarSystemMarkerGenerators and Skins.
    /// IsDaily marks NewsDesigns, MissionDesigns, ChallengeDesigns, SkinSets and TaskDesigns. Names
    /// should stay unique, since Find returns the first match and would hide a later one.
    /// </summary>
    public static IReadOnlyList<DesignTableEntry> Tables { get; } =
    [
        new("Files", "FileVersion", "/FileService/ListFiles4?languageKey&designVersion"),
        new("Sprites", "SpriteVersion", "/FileService/ListSprites2?languageKey&designVersion"),
        new("Backgrounds", "BackgroundVersion", "/BackgroundService/ListBackgrounds?designVersion&clientDateTime"),
        new("ShipDesigns", "ShipDesignVersion", "/ShipService/ListAllShipDesigns2?languageKey&designVersion&clientDateTime"),
        new("RoomDesigns", "RoomDesignVersion", "/RoomService/ListRoomDesigns2?languageKey&designVersion&clientDateTime"),
        new("CharacterDesigns", "CharacterDesignVersion",
            "/CharacterService/ListAllCharacterDesigns2?languageKey&designVersion&clientDateTime"),
        new("CharacterDesignActions", "CharacterDesignActionVersion",
            "/CharacterService/ListAllCharacterDesignActions?designVersion&clientDateTime"),
        new("CraftDesigns", "CraftDesignVersion", "/RoomService/ListCraftDesigns?designVersion&clientDateTime"),
        new("MissileDesigns", "MissileDesignVersion", "/RoomService/ListMissileDesigns?designVersion&clientDateTime"),
        new("StarSystems", "StarSystemVersion", "/GalaxyService/ListStarSystems?languageKey&designVersion&clientDateTime"),
        new("StarSystemLinks", "StarSystemLinkVersion", "/GalaxyService/ListStarSystemLinks?designVersion&clientDateTime"),
        new("NewsDesigns", "NewsDesignVersion", "/SettingService/ListAllNewsDesigns?languageKey&designVersion&clientDateTime")
            { IsDaily = true },
        new("Leagues", "LeagueVersion", "/LeagueService/ListLeagues2?languageKey&accessToken&designVersion&clientDateTime"),
        new("AchievementDesigns", "AchievementDesignVersion", "/AchievementService/ListAchievementDesigns2?languageKey&designVersion"),
        new("RoomDesignPurchases", "RoomDesignPurchaseVersion", "/RoomService/ListRoomDesignPurchase?designVersion&clientDateTime"),
        new("RoomDesignSprites", "RoomDesignSpriteVersion",
            "/RoomDesignSpriteService/ListRoomDesignSprites2?languageKey&designVersion&clientDateTime"),
        new("MissionDesigns", "MissionDesignVersion", "/MissionService/ListAllMissionDesigns4?languageKey&designVersion&clientDateTime")
            { IsDaily = true },
        new("Animations", "AnimationVersion", "/AnimationService/ListAnimations?designVersion&clientDateTime"),
        new("ResearchDesigns", "ResearchDesignVersion",
            "/ResearchService/ListAllResearchDesigns2?languageKey&designVersion&clientDateTime"),
        new("TrainingDesigns", "TrainingDesignVersion",
            "/TrainingService/ListAllTrainingDesigns2?languageKey&designVersion&clientDateTime"),
        new("ChallengeDesigns", "ChallengeDesignVersion",
            "/ChallengeService/ListAllChallengeDesigns2?languageKey&designVersion&clientDateTime") { IsDaily = true },
        new("RewardDesigns", "RewardDesignVersion", "/RewardService/ListAllRewardDesigns2?languageKey&designVersion&clientDateTime"),
        new("DivisionDesigns", "DivisionDesignVersion",
            "/DivisionService/ListAllDivisionDesigns2?languageKey&designVersion&clientDateTime"),
        new("CollectionDesigns", "CollectionDesignVersion",
            "/CollectionService/ListAllCollectionDesigns?languageKey&designVersion&clientDateTime"),
        new("DrawDesigns", "DrawDesignVersion", "/CharacterService/ListAllDrawDesigns?languageKey&designVersion&clientDateTime"),
        new("SituationDesigns", "SituationDesignVersion",
            "/SituationService/ListSituationDesigns?languageKey&designVersion&clientDateTime"),
        new("ActionTypes", "ActionTypeVersion", "/RoomService/ListActionTypes2?languageKey&designVersion"),
        new("ConditionTypes", "ConditionTypeVersion", "/RoomService/ListConditionTypes2?languageKey&designVersion"),
        new("ItemDesignActions", "ItemDesignActionVersion", "/ItemService/ListItemDesignActions?designVersion&clientDateTime"),
        new("SeasonDesigns", "SeasonDesignVersion", "/SeasonService/ListAllSeasonDesigns?languageKey&designVersion&clientDateTime"),
        new("StarSystemMarkerGenerators", "MarkerGeneratorDesignVersion",
            "/GalaxyService/ListMarkerGeneratorDesigns?languageKey&designVersion&clientDateTime") { Name = "MarkerGeneratorDesigns" },
        new("Skins", "SkinVersion", "/UserService/ListSkins2?languageKey&designVersion&clientDateTime") { Name = "SkinDesigns" },
        new("SkinSets", "SkinSetVersion", "/UserService/ListSkinSets2?languageKey&designVersion&clientDateTime") { IsDaily = true },
        new("ItemDesigns", "ItemDesignVersion", "/ItemService/ListItemDesigns2?languageKey&designVersion&clientDateTime"),
        new("PromotionDesigns", "PromotionDesignVersion",
            "/PromotionService/ListAllPromotionDesigns2?languageKey&designVersion&clientDateTime"),
        new("TaskDesigns", "TaskDesignVersion", "/TaskService/ListAllTaskDesigns2?languageKey&designVersion&clientDateTime")
            { IsDaily = true },
        new("ProductDesigns", "ProductDesignVersion", "/UserService/ListProductDesigns?languageKey&designVersion"),
        new("ProductKeyDesigns", "ProductDesignVersion", "/UserService/ListProductKeyDesigns?languageKey&designVersion"),
        new("Planets", "PlanetVersion", "/GalaxyService/ListPlanets?languageKey&designVersion"),
    ];

    /// <summary>Finds a table by the name that clients use.</summary>
    public static DesignTableEntry Find(string name) => Tables.First(table => table.Name == name);
}
