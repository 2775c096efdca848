using System.Globalization;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>A prize on a reward track or in a reward shop.</summary>
public sealed partial class RewardDesign : OvObject
{
    private Parsed<RewardDesignMetadata?> metadata = new("");
    private Parsed<int> seasonPoints = new("");

    [Wire] public int RewardDesignId { get; set; }
    [Wire] public string RewardName { get; set; } = "";
    [Wire] public string RewardDescription { get; set; } = "";
    [Wire] public RewardType RewardType { get; set; }
    [Wire] public string ArgumentString { get; set; } = ""; // the prize: one entry
    [Wire] public string PriceString { get => seasonPoints.Text ?? ""; set => seasonPoints.Text = value; }
    [Wire] public int MaxPerUser { get; set; } // 0: no limit
    [Wire(Date = DateForm.Origin)] public DateTime AvailableFrom { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableTo { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; } // 0: every day
    [Wire] public int SeasonDesignId { get; set; }
    [Wire] public int BattlePassTierIndex { get; set; }
    [Wire] public int Grids { get; set; } // size of its cell in the shop
    [Wire] public string RequirementString { get; set; } = "";
    [Wire] public int Flags { get; set; } // bits of UserStatus that mark it as taken
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public RewardDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<RewardDesignMetadata>);

    // Carried, never read.
    [Wire] public int AvailableQuantity { get; set; }
    [Wire] public int OrderIndex { get; set; }

    /// <summary>The reward can be taken now.</summary>
    public bool IsAvailable
    {
        get
        {
            DateTime now = Lookups.Current.CurrentTime;
            return OfferDays.AreRunning(AvailableFrom, AvailableTo, now) && OfferDays.Include(AvailableFrom, now, AvailableEveryXDays);
        }
    }

    /// <summary>In how many days it can be taken again; null when it can now, or never.</summary>
    public int? DaysUntilAvailable => !IsAvailable && OfferDays.AreRunning(AvailableFrom, AvailableTo, Lookups.Current.CurrentTime)
        ? OfferDays.UntilNext(AvailableFrom, Lookups.Current.CurrentTime, AvailableEveryXDays) : null;

    /// <summary>The player has fewer of the prize than one may have.</summary>
    public bool IsAbleToPurchase
    {
        get
        {
            if (MaxPerUser == 0 || Lookups.Current.PlayerShip is not { } ship) return true;
            if (OvResourceGroup.ParseRewardStrings(ArgumentString) is not [var prize, ..]) return true;
            return prize.resourceType switch
            {
                CurrencyType.Item when Lookups.Current.Find<ItemDesign>(prize.resourceId) is { } item =>
                    PurchaseLimits.AllowItem(ship, item, item.MaxCount < 1 ? MaxPerUser : Math.Min(MaxPerUser, item.MaxCount)),
                CurrencyType.Room when Lookups.Current.Find<RoomDesign>(prize.resourceId) is { } room =>
                    PurchaseLimits.AllowRoom(ship, room, MaxPerUser),
                CurrencyType.Character => PurchaseLimits.AllowCharacter(ship, prize.resourceId, MaxPerUser),
                _ => true,
            };
        }
    }

    /// <summary>For a reward on a season's track: the points that lead to it, counted from the beginning.</summary>
    public int SeasonPoints => seasonPoints.Get(static price => OvResourceGroup.ParseRewardStrings(price).FirstOrDefault()?.quantity ?? 0);

    public bool IsBattlePassReward => RewardType is RewardType.BattlePassStandard or RewardType.BattlePassPremium;

    /// <summary>The player has the reward already.</summary>
    public bool HasClaimed => Lookups.Current.CurrentUser is { } user && (RewardType == RewardType.Tournament
        ? (user.UserStatus & Flags) != 0
        : IsBattlePassReward && user.UserSeason?.UnlockedRewardDesignIdsList.Contains(RewardDesignId) == true);

    /// <summary>Members pay less. What they save is rounded down.</summary>
    public int PriceFor(int discountPercentage)
    {
        int price = PriceString.Split(':')[^1].ToNumber();
        return price - (int)(discountPercentage / 100f * price);
    }

    public bool EvaluateRequirementStringExpression() => ExpressionHelper.EvaluateForPlayer(RequirementString);
}
