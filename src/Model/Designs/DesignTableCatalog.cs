namespace Orvane.Model.Designs;

/// <summary>The tables of game data that a server hands out, each with the setting that tells its current version.</summary>
public static class DesignTableCatalog
{
    public static IReadOnlyList<(string Table, string Version)> Tables { get; } =
    [
        ("Files", "FileVersion"),
        ("Sprites", "SpriteVersion"),
        ("Backgrounds", "BackgroundVersion"),
        ("ShipDesigns", "ShipDesignVersion"),
        ("RoomDesigns", "RoomDesignVersion"),
        ("CharacterDesigns", "CharacterDesignVersion"),
        ("CharacterDesignActions", "CharacterDesignActionVersion"),
        ("CraftDesigns", "CraftDesignVersion"),
        ("MissileDesigns", "MissileDesignVersion"),
        ("StarSystems", "StarSystemVersion"),
        ("StarSystemLinks", "StarSystemLinkVersion"),
        ("NewsDesigns", "NewsDesignVersion"),
        ("Leagues", "LeagueVersion"),
        ("AchievementDesigns", "AchievementDesignVersion"),
        ("RoomDesignPurchases", "RoomDesignPurchaseVersion"),
        ("RoomDesignSprites", "RoomDesignSpriteVersion"),
        ("MissionDesigns", "MissionDesignVersion"),
        ("Animations", "AnimationVersion"),
        ("ResearchDesigns", "ResearchDesignVersion"),
        ("TrainingDesigns", "TrainingDesignVersion"),
        ("ChallengeDesigns", "ChallengeDesignVersion"),
        ("RewardDesigns", "RewardDesignVersion"),
        ("DivisionDesigns", "DivisionDesignVersion"),
        ("CollectionDesigns", "CollectionDesignVersion"),
        ("DrawDesigns", "DrawDesignVersion"),
        ("SituationDesigns", "SituationDesignVersion"),
        ("ActionTypes", "ActionTypeVersion"),
        ("ConditionTypes", "ConditionTypeVersion"),
        ("ItemDesignActions", "ItemDesignActionVersion"),
        ("SeasonDesigns", "SeasonDesignVersion"),
        ("StarSystemMarkerGenerators", "MarkerGeneratorDesignVersion"),
        ("Skins", "SkinVersion"),
        ("SkinSets", "SkinSetVersion"),
        ("ItemDesigns", "ItemDesignVersion"),
        ("PromotionDesigns", "PromotionDesignVersion"),
        ("TaskDesigns", "TaskDesignVersion"),
        ("ProductDesigns", "ProductDesignVersion"),
        ("Planets", "PlanetVersion"),
    ];
}
