using System.Globalization;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>What a legendary battle brings.</summary>
public sealed class LegendaryResult
{
    private const int PrizeItemDesignId = 563;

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
        int left = DefendingShipHpPercentage switch { >= 100 => 2, >= 50 => 1, _ => 0 };
        switch (OutcomeType)
        {
            case OutcomeType.Draw: ScaleTrophies(trophies[1 + left]); break;
            case OutcomeType.AttackerWon or OutcomeType.AttackerRetreated: ScaleTrophies(trophies[4 + left]); break;
            case OutcomeType.DefenderWon when left == 2: WinTrophyResult = trophies[9]; break;
            case OutcomeType.DefenderWon: ScaleTrophies(trophies[7 + left]); break;
            default: return;
        }
        Scale(rewards[1]);
    }

    /// <summary>A full result pays the loot as it is, any other one only the league's prize. Experience counts by its share.</summary>
    public static string Weigh(string rewards, double share)
    {
        return string.Join('|', OvResourceGroup.ParseAll(rewards).Select(entry => entry.resourceType switch
        {
            CurrencyType.XP => Part(entry),
            CurrencyType.Item when share < 1 && entry.resourceId == PrizeItemDesignId => Part(entry),
            CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Item when share >= 1 => entry.rewardString,
            _ => "",
        }).Where(static text => text.Length > 0));

        string Part(OvResourceGroup entry) => (int)(entry.quantity * share) is > 0 and var part
            ? OvResourceGroup.Write([new(entry) { quantity = part }]) : "";
    }

    private static int[] Percentages(string text) => [.. text.Split('|').Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))];

    private void ScaleTrophies(int percent) => WinTrophyResult = WinTrophyResult * percent / 100;

    private void Scale(int percent) => AttackerWinRewards = Weigh(AttackerWinRewards, percent / 100.0);
}
