using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>What a player's research is good for.</summary>
public static partial class ResearchRules
{
    // By index: what stands above the rooms and in the bar asks so often that enumerators would count.

    public static OvResearch? Of(this IReadOnlyList<OvResearch> researches, int researchDesignId)
    {
        for (int i = 0; i < researches.Count; i++)
            if (researches[i].ResearchDesignId == researchDesignId) return researches[i];
        return null;
    }

    public static OvResearch? UnderWay(this IReadOnlyList<OvResearch> researches)
    {
        for (int i = 0; i < researches.Count; i++)
            if (researches[i].ResearchState == ResearchState.Researching) return researches[i];
        return null;
    }

    /// <summary>Whether the player has what a design asks for; 0 asks for nothing.</summary>
    public static bool Fulfill(this IReadOnlyList<OvResearch> researches, int requiredResearchDesignId) =>
        requiredResearchDesignId == 0 || researches.Of(requiredResearchDesignId)?.ResearchState == ResearchState.Completed;

    /// <summary>Players research other things than fleets do at their starbases, and in the regional edition a little more.</summary>
    public static bool IsFor(this ResearchDesign design, bool isAtStarbase)
    {
        AvailabilityUserType users = isAtStarbase ? AvailabilityUserType.AllianceUser : AvailabilityUserType.NormalUser;
        if (!isAtStarbase && Lookups.Current.IsRegional) users |= AvailabilityUserType.RegionalUser;
        return (design.AvailabilityMask & (int)users) != 0;
    }

    /// <summary>Whether it can be begun now in a laboratory of that level. What is under way doesn't matter.</summary>
    public static bool CanBegin(this IReadOnlyList<OvResearch> researches, ResearchDesign design, int labLevel,
        bool isAtStarbase = false) =>
        design.IsFor(isAtStarbase) && design.RequiredLabLevel <= labLevel
        && researches.Of(design.ResearchDesignId)?.ResearchState != ResearchState.Completed
        && researches.Fulfill(design.RequiredResearchDesignId);

    public static OvResearch? HighestOfType(this IReadOnlyList<OvResearch> researches, ResearchDesignType type)
    {
        OvResearch? highest = null;
        for (int i = 0; i < researches.Count; i++)
            if (researches[i] is { ResearchState: ResearchState.Completed, ResearchDesign: { } design } && design.ResearchDesignType == type
                && (highest == null || design.Level > highest.ResearchDesign!.Level))
                highest = researches[i];
        return highest;
    }

    /// <summary>Half of the price comes back when a research is called off. A starbase has paid supplies for the gas.</summary>
    public static OvResourceGroup[] Refund(ResearchDesign design, bool isAtStarbase) =>
    [
        new(isAtStarbase ? CurrencyType.Supply : CurrencyType.Gas, design.GasCost / 2),
        new(CurrencyType.Ridudiv, design.RidudivCost / 2),
    ];

    /// <summary>The value of the highest step that the player has; 0 without one.</summary>
    public static int ArgumentOf(this IReadOnlyList<OvResearch> researches, ResearchDesignType type) =>
        researches.HighestOfType(type)?.ResearchDesign!.Argument ?? 0;

    /// <summary>What research adds to the stores for items: a factor in percent, and an amount.</summary>
    public static (int Modifier, int Increase) StorageBonuses(this IReadOnlyList<OvResearch> researches) =>
        (100 + researches.ArgumentOf(ResearchDesignType.StorageModifier), researches.ArgumentOf(ResearchDesignType.StorageIncrease));

    /// <summary>Paint, looks for the hull and stickers are for those who have learned to paint.</summary>
    public static bool CanPaint(this IReadOnlyList<OvResearch> researches) => researches.HighestOfType(ResearchDesignType.Paint) != null;

    /// <summary>How many rooms may be under construction at once.</summary>
    public static int ConstructionLimit(this IReadOnlyList<OvResearch> researches, bool isAtStarbase = false) =>
        Math.Max(isAtStarbase ? 1 : 2, researches.ArgumentOf(ResearchDesignType.ConcurrentConstruction));
}
