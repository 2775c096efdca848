using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>What one side gets for one outcome: the entries, and the sums that the result screen counts up.</summary>
internal sealed class BattleRewards
{
    private string text = "";

    /// <summary>An empty text leaves entries and sums as they were.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (value.Length == 0) text = value;
            else Replace(value);
        }
    }

    public OvResourceGroup[] Entries { get; private set; } = [];
    public int Minerals { get; set; }
    public int Gas { get; set; }
    public int Ridudiv { get; set; }
    public int Supply { get; set; }
    public int Score { get; set; }
    public int XP { get; set; }

    /// <summary>Replaces all that was there.</summary>
    public void Replace(string entries)
    {
        text = entries;
        Entries = OvResourceGroup.ParseRewardStrings(entries);
        Minerals = Sum(CurrencyType.Mineral);
        Gas = Sum(CurrencyType.Gas);
        Ridudiv = Sum(CurrencyType.Ridudiv);
        Supply = Sum(CurrencyType.Supply);
        Score = Sum(CurrencyType.Score);
        XP = Sum(CurrencyType.XP);
    }

    private int Sum(CurrencyType type) => Entries.Where(entry => entry.resourceType == type).Sum(entry => entry.quantity);
}
