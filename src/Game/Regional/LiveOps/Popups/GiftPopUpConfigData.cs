namespace Orvane.Game.Regional.LiveOps.Popups;

/// <summary>When which offer opens by itself.</summary>
public sealed class GiftPopUpConfigData : OvJsonObject
{
    public GiftPopupConfigDesign[] giftRuleList { get; set; } = [];
    public int monthCardInsufficientCurrencyLevel { get; set; }
    public string? monthCardInsufficientCurrencyLevelCondition { get; set; }

    /// <summary>The monthly card is offered when the ship's level is in this relation to the number.</summary>
    public int monthCardLevelUp { get; set; }

    public string? monthCardLevelUpCondition { get; set; }

    /// <summary>A first defeat is only consoled below this level.</summary>
    public int firstBattleFailureLevel { get; set; }

    public int[] firstBattleFailurePromotionDesignList { get; set; } = [];
    public RepeatedDefeatsNumGiftListDesign[] repeatedDefeatsNumGiftList { get; set; } = [];
}

/// <summary>Offers that belong together, for players who have been here for so many days and whose ship is as large as that.</summary>
public sealed class GiftPopupConfigDesign
{
    public int joinGameDays { get; set; }
    public GiftPopupConditionDesign[] conditionList { get; set; } = [];
    public GiftPromotionDesign[] giftPromotionDesignList { get; set; } = [];
}

/// <summary>The ship's level, a comparison such as "&lt;=", and the number.</summary>
public sealed class GiftPopupConditionDesign
{
    public string? condition { get; set; }
    public int level { get; set; }
}

/// <summary>Offers of which the player sees one.</summary>
public sealed class GiftPromotionDesign
{
    public int[] idList { get; set; } = [];
}

/// <summary>The offers after so many defeats in a row.</summary>
public sealed class RepeatedDefeatsNumGiftListDesign
{
    public int repeatedDefeatsLevel { get; set; }
    public int times { get; set; }
    public int[] repeatedDefeatsPromotionDesignList { get; set; } = [];
}
