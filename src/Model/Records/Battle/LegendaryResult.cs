using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>What a legendary battle brings.</summary>
public sealed partial class LegendaryResult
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
}
