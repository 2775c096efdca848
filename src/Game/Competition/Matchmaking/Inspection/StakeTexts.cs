using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>How much there is to win, in words before the other ship is scanned and in numbers afterwards.</summary>
public static class StakeTexts
{
    private const float FairShare = 1.3f;

    /// <summary>By how much the loot would fill the player's own stores, with what battle items add to it. Null without loot.</summary>
    public static string? Guess(int win, int baseWin, int capacity)
    {
        if (win < 1) return null;
        int bonus = baseWin == 0 ? 0 : ((double)win / baseWin * 100 - 100).RoundToInt();
        string name = GetRewardName(capacity == 0 ? 0 : (float)win / capacity);
        return bonus < 1 ? name : $"{name} (<color=lime>+{bonus.Percent()}</color>)";
    }

    public static string? Exact(int win, int baseWin) =>
        win < 1 ? null : win - baseWin < 1 ? win.ToWholeString()
        : $"{baseWin.ToWholeString()} (<color=lime>+{(win - baseWin).ToWholeString()}</color>)";

    /// <summary>The things to be won by their names, and whoever would come along. Empty for most battles.</summary>
    public static string Things(OvBattle battle) => string.Join(", ", battle.AttackerWinRewards
        .Where(static won => won.resourceType is CurrencyType.Item or CurrencyType.Character)
        .Select(static won => CurrencyNames.GetNameForCurrencyTypeAndId(won.resourceType, won.resourceId)
            + (won.quantity > 1 ? $" x{won.quantity}" : "")));

    public static string GetRewardName(float diff)
    {
        PotentialResourceReward reward = (double)diff switch
        {
            <= 0.03 => PotentialResourceReward.BARREN,
            <= 0.06 => PotentialResourceReward.POOR,
            <= 0.09 => PotentialResourceReward.MEDIUM,
            <= 0.2 => PotentialResourceReward.WEALTHY,
            _ => PotentialResourceReward.JACKPOT,
        };
        return $"{reward}".Translate();
    }

    public static PotentialTrophyReward TrophiesOf(int win, int loss) =>
        win * FairShare > loss && loss * FairShare > win ? PotentialTrophyReward.EVEN
        : win >= loss ? PotentialTrophyReward.HIGHER
        : PotentialTrophyReward.LOWER;

    /// <summary>How likely the next search finds a battle with stars.</summary>
    public static string GetStarChanceText(int chance)
    {
        string color = chance switch
        {
            < 1 => "grey",
            <= 20 => "red",
            <= 40 => "orange",
            <= 60 => "white",
            <= 80 => "yellow",
            _ => "lime",
        };
        return $"<color={color}>{Math.Max(0, chance)}</color>{"%".Translate()}";
    }
}
