/*
 * Lists version numbers that the server sends with the other settings, one property for each
 * table. They are plain integers without logic: whoever loads the tables compares them with the
 * versions it holds. A number stays 0 until a reply fills it. The Wire attributes give no names of
 * their own here, so the property names themselves have to match the server's, and renaming one
 * breaks that match.
 */
namespace Orvane.Model.Records.Account;

/// <summary>The current version of each table of game data. A client that holds another one downloads the table again.</summary>
public sealed partial class Setting
{
    [Wire] public int FileVersion { get; set; }
    [Wire] public int SpriteVersion { get; set; }
    [Wire] public int CharacterDesignVersion { get; set; }
    [Wire] public int CharacterPartVersion { get; set; }
    [Wire] public int AnimationVersion { get; set; }
    [Wire] public int RoomDesignVersion { get; set; }
    [Wire] public int MissileDesignVersion { get; set; }
    [Wire] public int ResearchDesignVersion { get; set; }
    [Wire] public int TrainingDesignVersion { get; set; }
    /// <summary>
    /// Counted apart from RoomDesignVersion and RoomDesignPurchaseVersion, so one of the three can
    /// move while the others stand still.
    /// </summary>
    [Wire] public int RoomDesignSpriteVersion { get; set; }
    [Wire] public int AchievementDesignVersion { get; set; }
    [Wire] public int ConditionTypeVersion { get; set; }
    [Wire] public int CraftDesignVersion { get; set; }
    [Wire] public int ItemDesignVersion { get; set; }
    [Wire] public int ChallengeDesignVersion { get; set; }
    [Wire] public int ActionTypeVersion { get; set; }
    [Wire] public int RoomDesignPurchaseVersion { get; set; }
    [Wire] public int ShipDesignVersion { get; set; }
    [Wire] public int MissionDesignVersion { get; set; }
    [Wire] public int BackgroundVersion { get; set; }
    [Wire] public int LeagueVersion { get; set; }
    [Wire] public int RewardDesignVersion { get; set; }
    [Wire] public int CollectionDesignVersion { get; set; }
    [Wire] public int PromotionDesignVersion { get; set; }
    [Wire] public int ProductDesignVersion { get; set; }
    [Wire] public int TaskDesignVersion { get; set; }
    [Wire] public int NewsDesignVersion { get; set; }
    [Wire] public int SituationDesignVersion { get; set; }
    [Wire] public int SkinVersion { get; set; }
    [Wire] public int SkinSetVersion { get; set; }
    /// <summary>
    /// Independent of CharacterDesignVersion, just as ItemDesignActionVersion is of
    /// ItemDesignVersion; a change in one says nothing of the other.
    /// </summary>
    [Wire] public int CharacterDesignActionVersion { get; set; }
    [Wire] public int ItemDesignActionVersion { get; set; }
    [Wire] public int DivisionDesignVersion { get; set; }
    [Wire] public int DrawDesignVersion { get; set; }
    [Wire] public int AbilityDesignVersion { get; set; }
    [Wire] public int VipDesignVersion { get; set; }
    [Wire] public int StarSystemVersion { get; set; }
    /// <summary>
    /// The links have their own number, so a new link between systems need not change
    /// StarSystemVersion.
    /// </summary>
    [Wire] public int StarSystemLinkVersion { get; set; }
    [Wire] public int PlanetVersion { get; set; }
    [Wire] public int ClientTranslationVersion { get; set; }
    [Wire] public int SeasonDesignVersion { get; set; }
    [Wire] public int AssetVersion { get; set; }
    [Wire] public int MarkerGeneratorDesignVersion { get; set; }
}
