using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

/// <summary>
/// What the server sets for every player: limits, prices, texts, the
/// client's versions. The tables' versions are in Setting.Versions.cs.
/// </summary>
public sealed partial class Setting : OvObject
{
    [Wire] public int SettingId { get; set; }
    [Wire] public int ServerSettingVersion { get; set; }

    /// <summary>Bits of <see cref="SettingFlags"/>.</summary>
    [Wire] public long Flags { get; set; }

    [Wire] public bool IsDebug { get; set; }
    [Wire] public string MinimumVersion { get; set; } = "";
    [Wire] public string RecommendedVersion { get; set; } = "";
    [Wire] public DateTime MaintenanceDate { get; set; }
    [Wire] public string MaintenanceTitle { get; set; } = "";
    [Wire] public string MaintenanceMessage { get; set; } = "";
    [Wire("SupportEmail")] public string SupportEmailString { get; set; } = "";
    [Wire] public int NewUserCount { get; set; }

    [Wire] public int LoadingTitleSpriteId { get; set; }
    [Wire] public int LoadingSubtitleSpriteId { get; set; }
    [Wire] public int LeftLoadingSpriteId { get; set; }
    [Wire] public int RightLoadingSpriteId { get; set; }
    [Wire] public int LoadingShipSpriteId { get; set; }
    [Wire("MerchantShipSpriteId")] public int MerchantShipInteriorSpriteId { get; set; }
    [Wire] public int MerchantShipExteriorSpriteId { get; set; }

    /// <summary>The background to show everywhere; 0 lets the scene pick one.</summary>
    [Wire("BackgroundId")] public int BackgroundDesignId { get; set; }

    [Wire] public DateTime ABTestingStartDate { get; set; }
    [Wire] public int ABTestingRollout { get; set; }
    [Wire] public int AFeatureMask { get; set; }
    [Wire] public int BFeatureMask { get; set; }

    [Wire] public int MaxCrews { get; set; }
    [Wire] public int MaxDailyDraws { get; set; }
    [Wire] public double EngineEfficiencyLoss { get; set; }

    /// <summary>Production is multiplied by this while a boost runs.</summary>
    [Wire] public int BoostMultiplier { get; set; }

    /// <summary>How long a boost lasts, in seconds, as is <see cref="MaxBoostDuration"/>.</summary>
    [Wire] public int BoostDuration { get; set; }

    [Wire] public int MaxBoostDuration { get; set; }

    /// <summary>The boost gauge's cap; 0 turns the gauge off.</summary>
    [Wire] public int BoostGaugeMobile { get; set; }

    [Wire] public int BoostGaugePC { get; set; }

    /// <summary>Seconds that a watched video takes off a construction or a repair.</summary>
    [Wire] public int RewardVideoTimeReduction { get; set; }

    /// <summary>Free ridudiv that a player may find in a day.</summary>
    [Wire] public int ProBonoLimit { get; set; }

    /// <summary>Percentage of a purchase that is credited as reward points.</summary>
    [Wire] public int RewardPointPercentage { get; set; }

    /// <summary>Days that a creator's code stays in force.</summary>
    [Wire] public int CreatorCodeDuration { get; set; }

    [Wire] public int RidudivMarketPriceCap { get; set; } = 50000;
    [Wire] public int MinTrophiesForRidudivTrading { get; set; }
    [Wire] public int MinPurchaseRewardPointsForRidudivTrading { get; set; }

    /// <summary>Days that a task's reward can still be collected after its end.</summary>
    [Wire] public int GracePeriod { get; set; }

    [Wire] public int TaskRerollCost { get; set; }
    [Wire] public int TaskRerollMaxCount { get; set; }
    [Wire] public int RushTierCost { get; set; }

    /// <summary>Battle searches free of charge.</summary>
    [Wire] public int MaxBattleSearches { get; set; }

    /// <summary>Battles that ended later than this can be replayed.</summary>
    [Wire] public DateTime ReplayAvailableDate { get; set; }

    /// <summary>Days of the monthly tournament's final phase; 0 for none.</summary>
    [Wire] public int TournamentFinalDuration { get; set; }

    [Wire] public int TournamentSpriteId { get; set; }
    [Wire] public int TournamentBonusScore { get; set; }
    [Wire] public List<int> AllianceBadgeSpriteIds { get; set; } = [];

    /// <summary>Legendary attacks allowed in a day.</summary>
    [Wire] public int LegendaryBattleCount { get; set; }

    [Wire] public string LegendaryRulesText { get; set; } = "";
    [Wire] public string LegendaryRewardsText { get; set; } = "";

    /// <summary>
    /// Percentages joined by "|", as are <see cref="LegendaryResultRewardModifiers"/>;
    /// <see cref="Battle.LegendaryResult"/> reads them.
    /// </summary>
    [Wire] public string LegendaryResultTrophyModifiers { get; set; } = "";

    [Wire] public string LegendaryResultRewardModifiers { get; set; } = "";

    /// <summary>Days that the history of legendary battles goes back.</summary>
    [Wire] public int PurgePeriod { get; set; }
}
