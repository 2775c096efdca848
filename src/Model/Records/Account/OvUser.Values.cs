using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

/// <summary>What follows from the account, and from the day.</summary>
public sealed partial class OvUser
{
    private Link<SpriteDesign> icon, allianceSprite;
    private Link<CharacterDesign> captain;
    private Link<ShipDesign> shipDesign;

    /// <summary>The daily counters are those of an earlier day, so they count from 0 again.</summary>
    public bool IsUpdateDateInThePast => UpdateDate.Date < Lookups.Current.CurrentTime.Date;

    public int FreeRidudivReceivedToday => Today(ServerFreeRidudivReceivedToday);
    public int DailyChallengeWinStreak => Today(ServerDailyChallengeWinStreak);
    public int DrawsUsedToday => Today(ServerDrawsUsedToday);
    public int TaskRerollCount => Today(ServerTaskRerollCount);
    public int DailyPVPAttacks => Today(ServerDailyPVPAttacks);
    public int TotalBattleSearches => Today(ServerTotalBattleSearches);
    public int TournamentBonusScore => Today(ServerTournamentBonusScore);

    /// <summary>Bits of <see cref="Shared.Enums.DailyRewardStatus"/>.</summary>
    public int DailyRewardStatus => Today(ServerDailyRewardStatus);

    /// <summary>The number of attempts by mission design id.</summary>
    public Dictionary<int, int> DailyMissionsAttempted => IsUpdateDateInThePast ? [] : ServerDailyMissionsAttempted;

    public List<OvResourceGroup> SituationOccurrences => IsUpdateDateInThePast ? [] : ServerSituationOccurrences;
    public List<OvResourceGroup> ServerSituationOccurrences => [.. OvResourceGroup.ParseRewardStrings(SituationOccurrencesString)];

    /// <summary>What the player may do in the fleet.</summary>
    public AlliancePermissions AlliancePermissions
    {
        get
        {
            AlliancePermissions permissions = new();
            permissions.SetAllianceUserPermissions(AllianceMembership);
            return permissions;
        }
    }

    /// <summary>Reward points that can still be spent.</summary>
    public int Points => TotalPoints - UsedRewardPoints;

    public int TotalPoints => TournamentRewardPoints + PurchaseRewardPoints;

    /// <summary>How much the player may have on the market at once.</summary>
    public int SaleCapacity => Lookups.Current.Of(this).ListOf<OvResearch>().ArgumentOf(ResearchDesignType.TradeCapacity);

    public OvLeague? OvLeague => Lookups.Current.ListOf<OvLeague>().ForTrophies(Trophy);

    /// <summary>Decides what the game shows. What somebody may do is decided by the server, from the account's type alone.</summary>
    public bool IsAdmin => UserType == UserType.Administrator
        || (Lookups.Current.AdministratorIconSpriteId is > 0 and var badge && IconSpriteId == badge);

    public bool IsModerator => UserType == UserType.UserTypeModerator;
    public bool IsCommunityManager => UserType == UserType.UserTypeCommunityManager;
    public bool HasSpecialDebugAccess => IsAdmin || IsModerator || IsCommunityManager;

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public SpriteDesign? AllianceSprite => allianceSprite.Get(AllianceSpriteId);

    /// <summary>Null while the player visits the starbase, which has no captain.</summary>
    public CharacterDesign? CaptainCharacterDesign => Lookups.Current.IsAtStarbase ? null
        : captain.Get(Own(CaptainCharacterDesignId, ship => ship.PlayerOvCharacter?.CharacterDesignId));

    /// <summary>The captain's face, or the badge of somebody who has none.</summary>
    public SpriteDesign? Face => CaptainCharacterDesign?.CharacterParts
        .Find(static part => part.CharacterPartType == CharacterPartType.Head)?.StandardSprite ?? IconSprite;

    public ShipDesign? ShipDesign => shipDesign.Get(Own(ShipDesignId, ship => ship.ShipDesignId));

    /// <summary>Designs that the tables don't know are left out.</summary>
    public List<ShipDesign> UnlockedShipDesigns
    {
        get => [.. unlockedShipDesignIds.Select(Lookups.Current.Find<ShipDesign>).OfType<ShipDesign>()];
        set => unlockedShipDesignIds = [.. value.Select(design => design.ShipDesignId)];
    }

    public List<CharacterDesign> UnlockedCharacterDesigns
    {
        get => [.. UnlockedCharacterDesignIds.Select(Lookups.Current.Find<CharacterDesign>).OfType<CharacterDesign>()];
        set => UnlockedCharacterDesignIds = [.. value.Select(design => design.CharacterDesignId)];
    }

    /// <summary>The lines of which somebody has served aboard. Lists show one design of each, not always the one who has served.</summary>
    public HashSet<int> UnlockedCharacterLines => [.. UnlockedCharacterDesigns.Select(static design => design.RootCharacterDesignId)];

    /// <summary>The fleet's place among all in the finals of the monthly tournament; 0 for none.</summary>
    public int AllianceRanking => MonthlyTournament.RankOf(AllianceId);

    public bool HasPurchased => LastPurchaseDate > GameDate.Origin;
    public bool SubscriptionOnGracePeriod => UserHasStatus(Shared.Enums.UserStatus.SubscriptionInGracePeriod);
    public bool SubscriptionOnHold => UserHasStatus(Shared.Enums.UserStatus.SubscriptionAccountOnHold);

    /// <summary>True when the player is a member, whoever's record is asked.</summary>
    public bool IsVIP => Lookups.Current.Of(this).CurrentUser?.VipExpiryDate > Lookups.Current.CurrentTime;

    public DateTime PreviousLastLoginDate =>
        Lookups.Current.ListOf<UserLogin>() is [var login, ..] ? login.PreviousLastLoginDate : default;

    /// <summary>True for everybody in the regional edition, where nobody plays without an account.</summary>
    public bool HasUserRegisterAccount => Lookups.Current.IsRegional || !string.IsNullOrEmpty(Email);

    public bool HasThirdPartyLogin => new[] { GameCenterId, GooglePlayPlayerId, SteamId, NowggUserId }.Any(id => !string.IsNullOrEmpty(id));

    public bool IsVerifiedAccount =>
        (HasUserRegisterAccount && EmailStatus == EmailVerificationStatus.IsEmailVerified) || HasThirdPartyLogin || HasPurchased;

    public bool DailyPVPAttacksAvailable => DailyPVPAttacks < (Lookups.Current.Setting?.LegendaryBattleCount ?? 0);
    public bool RewardsCollectable => RewardsCollectableAmount > 0;

    /// <summary>What the player's next search for a battle costs, by the level of the ship; null when it is free.</summary>
    public OvResourceGroup? CurrentBattleSearchCost
    {
        get
        {
            if (!IsCurrentUser || Lookups.Current.Of(this).PlayerShip?.ShipDesign is not { } hull) return null;
            if (Lookups.Current.Setting?.CostsToSearch is not { Count: > 0 } costs) return null;
            return costs[Math.Clamp(hull.ShipLevel - 1, 0, costs.Count - 1)];
        }
    }

    private bool IsCurrentUser => Lookups.Current.Of(this).CurrentUser?.Id == Id;

    public bool UserHasStatus(UserStatus status) => (UserStatus & (int)status) > 0;
    public bool UserHasDailyRewardStatus(DailyRewardStatus status) => (DailyRewardStatus & (int)status) > 0;
    public bool UserHasActivatedPromotion(int promotionDesignId) => ActivatedPromotions.Contains(promotionDesignId);
    public bool HasUnlockedShipDesign(int shipDesignId) =>
        shipDesignId == 0 || unlockedShipDesignIds.Contains(shipDesignId);
    public bool HasUnlockedSkin(int skinSetId) =>
        Lookups.Current.Of(this).ListOf<UserSkin>().Any(skin => skin.UserId == Id && skin.SkinSetId == skinSetId);

    /// <summary>An id that the server has not told: for the player, their ship knows it.</summary>
    private int Own(int id, Func<OvShip, int?> fromShip) =>
        id == 0 && IsCurrentUser && Lookups.Current.Of(this).PlayerShip is { } ship ? fromShip(ship) ?? 0 : id;

    private int Today(int counter) => IsUpdateDateInThePast ? 0 : counter;
}
