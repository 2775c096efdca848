/*
 * Holds one player's account as properties tied by Wire to the server's names, with several of
 * them kept in a second, typed form. Texts such as UnlockedShipDesignIds and
 * ActivatedPromotionsString are parsed by their setters into private fields, and typed members
 * like ActivatedPromotions read from those same fields. A newer copy of the account is taken over
 * by MapAllDataFromUser, which merges the season separately. Daily counters are stored raw under
 * Server… names; the members without that prefix check UpdateDate first, so game logic should read
 * those and not the raw ones.
 */
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Apis.Users;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Account;

/// <summary>A player's account. Members named Server… are daily counters: they hold for the day of <see cref="UpdateDate"/> only.</summary>
public sealed partial class OvUser : OvObject
{
    /// <summary>
    /// Shared by the text property UnlockedShipDesignIds, the design list UnlockedShipDesigns and
    /// HasUnlockedShipDesign. Either setter replaces the whole list. Id 0 counts as unlocked
    /// without being in it.
    /// </summary>
    private List<int> unlockedShipDesignIds = [];
    private Parsed<List<int>> activatedPromotions = new("");
    /// <summary>
    /// Counts by mission design id, reached both as text and as a dictionary; both ways must parse
    /// with CountIds to agree.
    /// </summary>
    private Parsed<Dictionary<int, int>> dailyMissionsAttempted = new("");

    /// <summary>
    /// Compared with the signed-in user's id to decide whether this record is the player's own,
    /// which the ship fallbacks and CurrentBattleSearchCost depend on.
    /// </summary>
    [Wire] public int Id { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public UserType UserType { get; set; }
    /// <summary>Bits of <see cref="Shared.Enums.UserStatus"/>.</summary>
    [Wire("Status")] public int UserStatus { get; set; }
    /// <summary>
    /// Also the fallback for Face when there is no captain's head to show. An icon equal to a
    /// configured AdministratorIconSpriteId above 0 makes IsAdmin true whatever the UserType.
    /// </summary>
    [Wire] public int IconSpriteId { get; set; }
    /// <summary>
    /// 0 means not told: for the player's own record, CaptainCharacterDesign then asks their ship;
    /// for anybody else it stays 0.
    /// </summary>
    [Wire] public int CaptainCharacterDesignId { get; set; }
    [Wire] public int ShipDesignId { get; set; }
    [Wire] public GenderType GenderType { get; set; }
    [Wire] public RaceType RaceType { get; set; }
    [Wire] public int Alignment { get; set; }
    [Wire] public string LanguageKey { get; set; } = "";
    [Wire] public string ProfileImageUrl { get; set; } = "";
    [Wire] public int ChangeNameTimes { get; set; }
    /// <summary>
    /// Named among the members that MapAllDataFromUser leaves alone, because an ordinary answer
    /// would otherwise overwrite it.
    /// </summary>
    [Wire] public bool IsUnderAge { get; set; }
    [Wire] public bool PEvent { get; set; }
    [Wire] public int BadgeCount { get; set; }
    [Wire(Date = Origin)] public DateTime CreationDate { get; set; }

    /// <summary>
    /// Empty means not registered, except in the regional edition, where HasUserRegisterAccount is
    /// true regardless.
    /// </summary>
    [Wire] public string Email { get; set; } = "";
    /// <summary>
    /// Counts towards IsVerifiedAccount only together with a registered account; a third-party
    /// login or a purchase verifies the account without it.
    /// </summary>
    [Wire("EmailVerificationStatus")] public EmailVerificationStatus EmailStatus { get; set; }
    [Wire(Else = AuthenticationType.Basic)] public AuthenticationType AuthenticationType { get; set; }
    [Wire(Date = Origin)] public DateTime BlockAuthAttemptsUntilDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastLoginDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastHeartBeatDate { get; set; }
    [Wire] public string LastIP { get; set; } = "";
    [Wire] public bool IsPushNotificationEnabled { get; set; }
    [Wire] public bool IsEmailNotificationEnabled { get; set; }
    [Wire] public bool IsFacebookNotificationEnabled { get; set; }
    [Wire] public bool IsTwitterNotificationEnabled { get; set; }

    [Wire] public string FacebookId { get; set; } = "";
    [Wire] public string FacebookUsername { get; set; } = "";
    [Wire] public string FacebookToken { get; set; } = "";
    [Wire(Date = Origin)] public DateTime FacebookTokenExpiryDate { get; set; }
    [Wire] public int FacebookFriendCount { get; set; }
    [Wire] public string TwitterId { get; set; } = "";
    [Wire] public string TwitterUsername { get; set; } = "";
    [Wire] public string TwitterToken { get; set; } = "";
    /// <summary>
    /// Any one of this, GooglePlayPlayerId, SteamId and NowggUserId being filled makes
    /// HasThirdPartyLogin true; the Facebook and Twitter ids are not considered.
    /// </summary>
    [Wire] public string GameCenterId { get; set; } = "";
    [Wire] public string GameCenterName { get; set; } = "";
    [Wire] public int GameCenterFriendCount { get; set; }
    [Wire] public string GooglePlayPlayerId { get; set; } = "";
    [Wire] public string GooglePlayName { get; set; } = "";
    [Wire] public string GooglePlayIdToken { get; set; } = "";
    [Wire] public string GooglePlayAuthCode { get; set; } = "";
    [Wire] public string SteamId { get; set; } = "";
    [Wire] public string NowggUserId { get; set; } = "";

    /// <summary>The balance of ridudiv; during a visit to the fleet's starbase, the visitor's supplies.</summary>
    [Wire] public int Credits { get; set; }

    /// <summary>What has been given to them for nothing, where there is no store to take money.</summary>
    [Wire] public int RidudivFromTill { get; set; }

    /// <summary>
    /// Adds to TournamentRewardPoints to give TotalPoints, from which UsedRewardPoints is taken:
    /// 300 bought and 200 won with 120 used leave 380 in Points.
    /// </summary>
    [Wire] public int PurchaseRewardPoints { get; set; }
    [Wire] public int TournamentRewardPoints { get; set; }
    /// <summary>
    /// Kept as received; TotalPoints is summed from the two parts and does not read it.
    /// </summary>
    [Wire] public int TotalRewardPoints { get; set; }
    [Wire] public int UsedRewardPoints { get; set; }
    [Wire] public int RewardsCollectableAmount { get; set; }
    [Wire(Date = Origin)] public DateTime LastRewardActionDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastCollectedRidudivDate { get; set; }
    /// <summary>
    /// HasPurchased is true only for a date after GameDate.Origin, so that date stands for no
    /// purchase.
    /// </summary>
    [Wire(Date = Origin)] public DateTime LastPurchaseDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastCatalogPurchaseDate { get; set; }
    [Wire(Date = Origin)] public DateTime VipExpiryDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastVipClaimDate { get; set; }
    [Wire] public string CreatorCode { get; set; } = "";
    [Wire(Date = Origin)] public DateTime CreatorSupportDate { get; set; }

    [Wire] public int BoostAmount { get; set; }
    [Wire(Date = Origin)] public DateTime BoostEndDate { get; set; }
    [Wire(Date = Origin)] public DateTime LastBoostDate { get; set; }

    /// <summary>
    /// OvLeague is looked up from this number, not from LeagueType.
    /// </summary>
    [Wire] public int Trophy { get; set; }
    [Wire] public int HighestTrophy { get; set; }
    [Wire] public int TrophyGained { get; set; }
    [Wire("Ranking")] public int UserRanking { get; set; }
    [Wire] public LeagueType LeagueType { get; set; }
    [Wire] public int ChampionshipScore { get; set; }
    /// <summary>
    /// The plain wire name belongs to the raw value here, since the property TournamentBonusScore
    /// is the one that falls to 0 on a later day.
    /// </summary>
    [Wire("TournamentBonusScore")] public int ServerTournamentBonusScore { get; set; }
    [Wire] public int PVPAttackWins { get; set; }
    [Wire] public int PVPAttackLosses { get; set; }
    [Wire] public int PVPAttackDraws { get; set; }
    [Wire] public int PVPDefenceWins { get; set; }
    [Wire] public int PVPDefenceLosses { get; set; }
    [Wire] public int PVPDefenceDraws { get; set; }
    /// <summary>
    /// DailyPVPAttacksAvailable compares the day's value with the setting's LegendaryBattleCount:
    /// with a limit of 10, the ninth attack leaves one more and the tenth none. Without a setting
    /// the limit is 0.
    /// </summary>
    [Wire("DailyPVPAttacks")] public int ServerDailyPVPAttacks { get; set; }
    [Wire("TotalBattleSearches")] public int ServerTotalBattleSearches { get; set; }
    [Wire] public int ChallengeDesignId { get; set; }
    [Wire] public int LastChallengeDesignId { get; set; }
    [Wire] public int ChallengeWins { get; set; }
    [Wire] public int ChallengeLosses { get; set; }

    [Wire("CooldownExpiry", Date = Origin)] public DateTime CooldownExpiryDate { get; set; }

    [Wire] public int AllianceId { get; set; }
    [Wire] public string AllianceName { get; set; } = "";
    [Wire] public int AllianceSpriteId { get; set; }

    /// <summary>The confirmed rank; setting it also sets the pending one.</summary>
    [Wire] public AllianceMembership AllianceMembership { get; set => field = PendingAllianceMembership = value; }

    /// <summary>The rank chosen in the fleet's menu and not yet confirmed.</summary>
    public AllianceMembership PendingAllianceMembership { get; set; }

    [Wire(Date = Origin)] public DateTime AllianceJoinDate { get; set; }

    /// <summary>Fleets that the player has left during the finals, and when they last did.</summary>
    [Wire] public List<int> LeftAllianceIds { get; set; } = [];

    [Wire(Date = Origin)] public DateTime AllianceLeaveDate { get; set; }
    [Wire] public int AllianceScore { get; set; }
    [Wire] public int AllianceSupplyDonation { get; set; }
    [Wire] public int TotalSupplyDonation { get; set; }
    [Wire] public int AllianceQualifyDivisionDesignId { get; set; }
    [Wire] public int CrewDonated { get; set; }
    [Wire] public int CrewReceived { get; set; }

    /// <summary>The fleet itself, where the reply includes it.</summary>
    [Wire] public OvAlliance? Alliance { get; set; }

    [Wire] public int TutorialStatus { get; set; }

    /// <summary>Bits of the one-time tips that were shown.</summary>
    [Wire] public long TipStatus { get; set; }

    [Wire(Date = Origin)] public DateTime LastAlertDate { get; set; }

    /// <summary>What the crew draws' bonus chance has grown to.</summary>
    [Wire] public int HeroBonusChance { get; set; }

    /// <summary>
    /// Replaced as a whole when DrawsString is set, so read it anew after an update and don't hold
    /// on to an earlier object.
    /// </summary>
    public CrewDraws CrewDraws { get; private set; } = new();

    /// <summary><see cref="CrewDraws"/> as JSON. A blank text keeps the counters.</summary>
    [Wire]
    public string DrawsString
    {
        // Written from the live counters at each read, so changes made to them in place are
        // included.
        get => CrewDraws.ToJsonString();
        // Null counts as blank too. Anything else goes to FromJson, and its result takes the place
        // of the object held so far.
        set => CrewDraws = string.IsNullOrWhiteSpace(value) ? CrewDraws : CrewDraws.FromJson(value);
    }

    /// <summary>
    /// Left out of the plain copy when accounts merge: an answer without a season resets it to a
    /// new one, a first season is taken over as the same object, and otherwise the existing object
    /// is updated in place.
    /// </summary>
    [Wire] public UserSeason? UserSeason { get; set; }

    [Wire("CompletedMissionDesigns")] public List<int> CompletedMissionDesignIds { get; set; } = [];
    [Wire] public List<int> CompletedMissionEventIds { get; set; } = [];
    /// <summary>
    /// Ids that the tables don't know stay in this list, although UnlockedCharacterDesigns leaves
    /// them out.
    /// </summary>
    [Wire] public List<int> UnlockedCharacterDesignIds { get; set; } = [];
    /// <summary>
    /// Kept through a merge. HasUnlockedSkin doesn't look here but at the UserSkin records.
    /// </summary>
    [Wire] public List<int> UnlockedSkinKeys { get; set; } = [];
    [Wire] public string ExploredSystemIds { get; set; } = "";

    /// <summary>
    /// The text must not be null. Spaces go first, so that commas parted only by a space become a
    /// doubled comma and are joined as well: "12, ,15,,18" turns into "12,,15,,18" and then
    /// "12,15,18".
    /// </summary>
    [Wire]
    public string UnlockedShipDesignIds
    {
        get => string.Join(',', unlockedShipDesignIds);
        // Some accounts carry a doubled comma.
        set => unlockedShipDesignIds = IdList.Parse(value.Replace(" ", "").Replace(",,", ","));
    }

    /// <summary>The promotions' design ids, as received.</summary>
    [Wire("ActivatedPromotions")]
    public string ActivatedPromotionsString
    {
        get => activatedPromotions.Text ?? "";
        // The parser must be the same as the one in ActivatedPromotions, since both work on the
        // one field.
        set => activatedPromotions.Read(value, IdList.Parse);
    }

    public IReadOnlyList<int> ActivatedPromotions => activatedPromotions.Get(IdList.Parse);

    /// <summary>
    /// Only the calendar day matters: counters stamped 23:50 read as 0 at 00:10 the next day, while
    /// the Server… values keep their numbers. Counters and this date therefore belong together and
    /// must be updated together.
    /// </summary>
    [Wire(Date = Origin)] public DateTime UpdateDate { get; set; }
    [Wire("FreeRidudivReceivedToday")] public int ServerFreeRidudivReceivedToday { get; set; }

    /// <summary>Bits of <see cref="DailyRewardStatus"/>.</summary>
    [Wire("DailyRewardStatus")] public int ServerDailyRewardStatus { get; set; }

    /// <summary>
    /// The streak goes through the same day check, so it too reads as 0 once UpdateDate is on an
    /// earlier day.
    /// </summary>
    [Wire("DailyChallengeWinStreak")] public int ServerDailyChallengeWinStreak { get; set; }
    [Wire("DrawsUsedToday")] public int ServerDrawsUsedToday { get; set; }
    [Wire("TaskRerollCount")] public int ServerTaskRerollCount { get; set; }

    /// <summary>Reward entries, one for each situation that occurred.</summary>
    [Wire("SituationOccurrences")] public string SituationOccurrencesString { get; set; } = "";

    /// <summary>One mission design id for each attempt, as received.</summary>
    [Wire("DailyMissionsAttempted")]
    public string DailyMissionsAttemptedString
    {
        get => dailyMissionsAttempted.Text ?? "";
        set => dailyMissionsAttempted.Read(value, CountIds);
    }

    /// <summary>The number of attempts by mission design id.</summary>
    public Dictionary<int, int> ServerDailyMissionsAttempted
    {
        // A mission without attempts has no key, so look it up with a default and not by the
        // indexer.
        get => dailyMissionsAttempted.Get(CountIds);
        // Takes finished counts directly, without going through the text of ids.
        set => dailyMissionsAttempted.Set(value);
    }

    /// <summary>The server's clock minus this device's.</summary>
    public TimeSpan serverTimeDiff { get; set; }

    /// <summary>
    /// Repeated ids are the data here and must survive parsing: "7,7,9" gives 2 for mission 7 and 1
    /// for mission 9.
    /// </summary>
    private static Dictionary<int, int> CountIds(string text) => IdList.Parse(text).CountBy(static id => id).ToDictionary();
}
