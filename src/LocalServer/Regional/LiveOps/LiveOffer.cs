using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What an activity gives: for a deed, for experience, for ridudiv or coins, or for what somebody has bought.</summary>
public sealed class LiveOffer : OvObject
{
    /// <summary>The id of its activity, and two digits.</summary>
    [Wire] public int LiveOfferId { get; set; }

    /// <summary>Several programs of an activity take turns, a round each. This is the offer's, from 1; 0 belongs to all.</summary>
    [Wire] public int Round { get; set; }

    [Wire] public string Title { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public string RewardString { get; set; } = "";
    [Wire] public string RequirementString { get; set; } = "";

    /// <summary>The color of its frame.</summary>
    [Wire] public PROMOTIONTYPE Frame { get; set; }

    [Wire] public int IconSpriteId { get; set; }

    /// <summary>On which day of the activity it can be had; 0 for all.</summary>
    [Wire] public int Day { get; set; }

    /// <summary>How often each player can have it.</summary>
    [Wire] public int Limit { get; set; } = 1;

    [Wire] public int RidudivPrice { get; set; }
    [Wire] public int CoinPrice { get; set; }

    /// <summary>What is counted until there is enough.</summary>
    [Wire] public LiveGoal Goal { get; set; }

    /// <summary>The deeds that count.</summary>
    [Wire] public ObjectiveType Objective { get; set; }

    [Wire] public int Amount { get; set; }

    /// <summary>Experience and coins of the activity.</summary>
    [Wire] public int RewardExp { get; set; }

    [Wire] public int RewardCoins { get; set; }

    /// <summary>Only for those who have bought the activity's pass.</summary>
    [Wire] public bool IsPremium { get; set; }

    /// <summary>The price in ridudiv once its day is missed.</summary>
    [Wire] public int MakeUpPrice { get; set; }

    /// <summary>The offer of the store that sells it.</summary>
    [Wire] public int PromotionDesignId { get; set; }

    public ActivityID Activity => (ActivityID)(LiveOfferId / 100);

    /// <summary>All that an activity ever gives.</summary>
    public static IEnumerable<LiveOffer> Of(World world, ActivityID activity) =>
        world.Tables.All<LiveOffer>().Where(offer => offer.Activity == activity);
}
