using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.League.Data;

/// <summary>The game for points, of which the attacker chooses the stake.</summary>
public sealed partial class ChinaLeagueBrawlData : ChinaLeagueDataBase
{
    /// <summary>The stakes and what they cost: "score&amp;arcs", with bars between them.</summary>
    public string? BrawlScoreItemList { get; set; }

    /// <summary>The stake that is offered first.</summary>
    public int DefaultUseBrawlScore { get; set; }

    /// <summary>Who attacks less is not in the ranks.</summary>
    public int MinInRankAttackTimes { get; set; }

    public int MaxRebornTimes { get; set; }

    /// <summary>What it costs to come back without points.</summary>
    public int RebornStarDiamond { get; set; }

    public string? StartShowFullScore { get; set; }

    [JsonIgnore] public DateTime StartShowFullScoreDate => ActivityDate.Parse(StartShowFullScore);

    /// <summary>The stake of the last battle; 0 before the first one.</summary>
    [JsonIgnore] public int lastBattleScore { get; set; }

    /// <summary>The stake that the player has chosen.</summary>
    [JsonIgnore] public BrawlScoreItem currentBrawlScoreItem { get; set; }
}

/// <summary>So many points are at stake, and the attack costs so many arcs.</summary>
public readonly record struct BrawlScoreItem(int score, int electricArc);
