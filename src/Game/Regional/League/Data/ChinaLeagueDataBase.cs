using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.League.Data;

/// <summary>When a game of the league is played, and who may join it for how much.</summary>
public abstract class ChinaLeagueDataBase : OvJsonObject
{
    [JsonIgnore] public ChinaLeagueGameType GameType { get; set; }

    public int Season { get; set; }
    public string? SeasonName { get; set; }
    public string? StartTime { get; set; }
    public string? EndTime { get; set; }
    public string? StartJoinTime { get; set; }
    public string? EndJoinTime { get; set; }
    public int TicketRidudiv { get; set; }

    /// <summary>What the player begins with.</summary>
    public int StartElectricArc { get; set; }

    /// <summary>What pays for missed supplies.</summary>
    public int ReissueCurrencyItemDesignId { get; set; }

    /// <summary>That the player's ship must have reached.</summary>
    public int MinLevel { get; set; }

    [JsonIgnore] public DateTime StartTimeDate => ActivityDate.Parse(StartTime);
    [JsonIgnore] public DateTime EndTimeDate => ActivityDate.Parse(EndTime);
    [JsonIgnore] public DateTime StartJoinTimeDate => ActivityDate.Parse(StartJoinTime);
    [JsonIgnore] public DateTime EndJoinTimeDate => ActivityDate.Parse(EndJoinTime);
}
