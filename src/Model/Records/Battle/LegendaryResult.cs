using System.Globalization;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>What a legendary battle brings.</summary>
public sealed class LegendaryResult
{
    public OutcomeType OutcomeType { get; set; }
    public int WinTrophyResult { get; set; }

    /// <summary>Reward entries; the next four are their sums.</summary>
    public string AttackerWinRewards { get; set; } = "";

    public int AttackerWinMineralsResult { get; set; }
    public int AttackerWinGasResult { get; set; }
    public int AttackerWinRidudivResult { get; set; }
    public int AttackerWinXPResult { get; set; }
    public double DefendingShipHpPercentage { get; set; } = 100;
    public double LeagueBonusPercentage { get; set; } = 50;

    /// <summary>Weighs trophies and rewards by the outcome, and by how much is left of the defending hull.</summary>
    /// <param name="legendaryResultTrophyModifiers">
    /// Percentages: for a win, then three each, by what is left of the hull, for a draw, an escape and a defense.
    /// </param>
    /// <param name="legendaryResultRewardModifiers">Percentages for a win, and for everything else.</param>
    public void UpdateLegendaryBattleRewards(string legendaryResultTrophyModifiers,
        string legendaryResultRewardModifiers, bool escapeOrTimeOut)
    {
        if (legendaryResultTrophyModifiers.Length == 0 || legendaryResultRewardModifiers.Length == 0) return;
        int[] trophies = Percentages(legendaryResultTrophyModifiers);
        int[] rewards = Percentages(legendaryResultRewardModifiers);
        if (OutcomeType == OutcomeType.AttackerWon && !escapeOrTimeOut)
        {
            Scale(rewards[0]);
            LeagueBonusPercentage = 100;
            return;
        }

        if (double.IsNaN(DefendingShipHpPercentage)) return;
        int damage = DefendingShipHpPercentage switch { >= 100 => 2, >= 50 => 1, _ => 0 };
        switch (OutcomeType)
        {
            case OutcomeType.Draw: ScaleTrophies(trophies[1 + damage]); break;
            case OutcomeType.AttackerWon or OutcomeType.AttackerRetreated: ScaleTrophies(trophies[4 + damage]); break;
            case OutcomeType.DefenderWon when damage == 2: WinTrophyResult = trophies[9]; break;
            case OutcomeType.DefenderWon: ScaleTrophies(trophies[7 + damage]); break;
            default: return;
        }
        Scale(rewards[1]);
        // Otherwise running away at once would pay, as often as one likes.
        if (OutcomeType == OutcomeType.AttackerRetreated && damage == 2) LeagueBonusPercentage = 0;
    }

    private static int[] Percentages(string text) => [.. text.Split('|').Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))];

    private void ScaleTrophies(int percent) => WinTrophyResult = WinTrophyResult * percent / 100;

    private void Scale(int percent) =>
        AttackerWinRewards = Currency.ReturnStringFromTupleListWithMultiplier(AttackerWinRewards, percent / 100.0,
            usedForLegendaryLeague: true);
}
