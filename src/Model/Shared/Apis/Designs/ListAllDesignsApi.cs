/*
 * Carries one version number for each table of game data and decides which of the tables are asked
 * for. A caller sets the numbers as plain properties; one that isn't set stays 0. The inherited
 * Versions gives pairs of a table's name and its version, and Asked passes them on except for one,
 * so what counts for the request is Asked and not Versions. The filter compares the pair's Table
 * with the name of the property, suffix included, so that text and the property's name have to
 * stay the same.
 */
namespace Orvane.Model.Shared.Apis.Designs;

/// <summary>Asks for all tables of game data at once.</summary>
public sealed class ListAllDesignsApi : DesignVersionsApi
{
    public int ListFileVersion { get; set; }
    public int ListSpriteVersion { get; set; }
    public int ListBackgroundVersion { get; set; }
    public int ListAllShipDesignVersion { get; set; }
    public int ListRoomDesignVersion { get; set; }
    public int ListAllCharacterDesignVersion { get; set; }
    public int ListAllCharacterDesignActionVersion { get; set; }
    public int ListItemDesignVersion { get; set; }
    public int ListCraftDesignVersion { get; set; }
    public int ListMissileDesignVersion { get; set; }
    public int ListStarSystemVersion { get; set; }
    public int ListStarSystemLinkVersion { get; set; }
    public int ListAllNewsDesignVersion { get; set; }
    public int ListLeagueVersion { get; set; }
    public int ListAchievementDesignVersion { get; set; }
    public int ListRoomDesignPurchaseVersion { get; set; }
    public int ListRoomDesignSpriteVersion { get; set; }
    public int ListAllMissionDesignVersion { get; set; }
    public int ListAnimationVersion { get; set; }
    public int ListAllResearchDesignVersion { get; set; }
    public int ListAllTrainingDesignVersion { get; set; }
    public int ListAllChallengeDesignVersion { get; set; }
    public int ListAllRewardDesignVersion { get; set; }
    public int ListAllDivisionDesignVersion { get; set; }
    public int ListAllCollectionDesignVersion { get; set; }
    public int ListAllDrawDesignVersion { get; set; }
    public int ListAllPromotionDesignVersion { get; set; }
    public int ListAllSituationDesignVersion { get; set; }
    public int ListAllTaskDesignVersion { get; set; }
    public int ListActionTypeVersion { get; set; }
    public int ListConditionTypeVersion { get; set; }
    public int ListItemDesignActionVersion { get; set; }
    public int ListSeasonDesignVersion { get; set; }
    public int ListAssetVersion { get; set; }
    public int ListMarkerGeneratorDesignVersion { get; set; }
    public int ListSkinVersion { get; set; }
    /// <summary>
    /// Can be set and read like the other versions, but Asked drops its pair whatever the number
    /// is. Asked refers to it through nameof, so a rename here changes the filter as well.
    /// </summary>
    public int ListSkinSetVersion { get; set; }

    /// <summary>The server's answer has no skin sets: their manager loads them alone.</summary>
    protected override IEnumerable<(string Table, int Version)> Asked =>
        Versions.Where(version => version.Table != nameof(ListSkinSetVersion));
}
