using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>What better crew costs, who goes for it, and what they leave.</summary>
public static class CrewGrowth
{
    /// <summary>The research that lets somebody learn from a copy of themselves, and the one for merging two veterans.</summary>
    public const int EnhancingResearch = 212, MergingResearch = 65;

    /// <summary>What two veterans teach their pupil before they go.</summary>
    public const int PupilLevel = 30;

    private const int MergeCost = 2_000_000;

    /// <summary>How long a merge takes, in hours, by the rarity of the new member.</summary>
    private static readonly int[] mergeHours = [0, 6, 12, 24, 48, 72];

    /// <summary>The gas for a member's next level.</summary>
    public static int LevelUpCost(OvCharacter member, IReadOnlyList<OvResearch> researches)
    {
        int[] costs = member.CharacterDesign?.Rarity == Rarity.Legendary
            ? LevelTables.LegendaryCharacterLevelUpGasCost : LevelTables.CharacterLevelUpGasCost;
        long cost = costs[Math.Clamp(member.Level, 0, costs.Length - 1)];
        return (int)((100 - researches.ArgumentOf(ResearchDesignType.CrewLevelUpCost)) * cost / 100);
    }

    /// <summary>The member has time to learn from a copy, and something left to learn.</summary>
    public static bool CanEnhance(OvCharacter member) =>
        member.CanBeEnhanced && member.BoostLevel < member.CharacterDesign?.BoostValues.Length;

    /// <summary>Somebody of the same line, not above the member, who has learned nothing in this way themselves.</summary>
    public static bool CanConsume(OvCharacter member, OvCharacter copy) =>
        copy.CharacterId != member.CharacterId
        && copy.CharacterDesign?.RootCharacterDesignId == member.CharacterDesign?.RootCharacterDesignId
        && copy.Level <= member.Level && copy.BoostLevel == 0 && copy.CanBeEnhanced;

    /// <summary>The price of a merge, in minerals.</summary>
    public static int MergePrice(Rarity rarity) => (int)(MergeCost * Math.Pow(0.5, 4 - (int)rarity));

    public static TimeSpan MergeTime(Rarity result) => TimeSpan.FromHours(mergeHours[Math.Clamp((int)result, 0, mergeHours.Length - 1)]);

    /// <summary>What the player gets back for somebody who is fired.</summary>
    public static OvResourceGroup Refund(Rarity rarity) => rarity switch
    {
        <= Rarity.Unique => new(CurrencyType.Mineral, 100),
        Rarity.Legendary => new(CurrencyType.Ridudiv, 100),
        _ => new(CurrencyType.Ridudiv, 25),
    };
}
