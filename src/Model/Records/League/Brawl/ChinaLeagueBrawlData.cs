using System.Globalization;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Brawl;

/// <summary>The game for points, of which the attacker chooses the stake.</summary>
[Wire("LeagueGame")]
public sealed class ChinaLeagueBrawlData : ChinaLeagueDataBase
{
    private Parsed<List<BrawlScoreItem>> stakes;

    /// <summary>The stakes and what they cost: "score&amp;arcs", with bars between them.</summary>
    [Wire] public string? BrawlScoreItemList { get => stakes.Text; set => stakes.Text = value; }

    /// <summary>The stake that is offered first.</summary>
    [Wire] public int DefaultUseBrawlScore { get; set; }

    /// <summary>With fewer attacks nobody is in the ranks.</summary>
    [Wire] public int MinInRankAttackTimes { get; set; }

    [Wire] public int StartBrawlScore { get; set; }
    [Wire] public int MaxRebornTimes { get; set; }

    /// <summary>What it costs to come back without points.</summary>
    [Wire] public int RebornStarDiamond { get; set; }

    [Wire] public int RebornAddBrawlScore { get; set; }

    /// <summary>Until then, only the first digit of others' scores is told.</summary>
    [Wire] public string? StartShowFullScore { get; set; }

    public DateTime StartShowFullScoreDate => ActivityDate.Parse(StartShowFullScore);

    /// <summary>The stake of the last battle; 0 before the first one.</summary>
    public int lastBattleScore { get; set; }

    /// <summary>The stake that the player has chosen.</summary>
    public BrawlScoreItem currentBrawlScoreItem { get; set; }

    /// <summary>The stakes up to the first one that can't be read.</summary>
    public List<BrawlScoreItem> GetBrawlScoreItemList() => stakes.Get(ReadStakes);

    private static List<BrawlScoreItem> ReadStakes(string text)
    {
        List<BrawlScoreItem> stakes = [];
        foreach (string stake in text.Split('|'))
        {
            if (stake.Split('&') is not [var score, var arcs, ..] || !Read(score, out int points) || !Read(arcs, out int price))
            {
                Lookups.Current.Warn($"'{stake}' of '{text}' is no stake.");
                break;
            }
            stakes.Add(new(points, price));
        }
        return stakes;
    }

    private static bool Read(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}

/// <summary>How many points are at stake, and how many arcs the attack costs.</summary>
public readonly record struct BrawlScoreItem(int score, int electricArc);
