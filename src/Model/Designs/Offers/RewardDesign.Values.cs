using System.Globalization;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

public sealed partial class RewardDesign
{
    /// <summary>The reward can be taken now.</summary>
    public bool IsAvailable => Lookups.Current.CurrentTime is var now
        && OfferDays.AreRunning(AvailableFrom, AvailableTo, now) && OfferDays.Include(AvailableFrom, now, AvailableEveryXDays);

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

    /// <summary>The reward is so far beyond the player's points that it isn't shown yet.</summary>
    public bool IsMystery => Price is { } price && price > 2 * (Lookups.Current.CurrentUser?.TotalPoints ?? 0) + 50;

    /// <summary>For a reward on a season's track: the points that lead to it, counted from the beginning.</summary>
    public int SeasonPoints => seasonPoints.Get(static price => OvResourceGroup.ParseRewardStrings(price).FirstOrDefault()?.quantity ?? 0);

    public bool IsBattlePassReward => RewardType is RewardType.BattlePassStandard or RewardType.BattlePassPremium;

    /// <summary>The player has it already.</summary>
    public bool HasClaimed => Lookups.Current.CurrentUser is { } user && (RewardType == RewardType.Tournament
        ? (user.UserStatus & Flags) != 0
        : IsBattlePassReward && user.UserSeason?.UnlockedRewardDesignIdsList.Contains(RewardDesignId) == true);

    private int? Price => int.TryParse(PriceString.Split(':')[^1], CultureInfo.InvariantCulture, out int price) ? price : null;

    /// <summary>Members pay less. What they save is rounded down.</summary>
    public int PriceFor(int discountPercentage)
    {
        int price = Price ?? 0;
        return price - (int)(discountPercentage / 100f * price);
    }

    public bool EvaluateRequirementStringExpression() => ExpressionHelper.EvaluateForPlayer(RequirementString);
}
