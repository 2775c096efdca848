using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.League;

/// <summary>When a game of the league is played, and who may join it for how much.</summary>
public abstract partial class ChinaLeagueDataBase : OvObject
{
    /// <summary>Whoever reads the settings knows of which game they are.</summary>
    [Wire, JsonIgnore] public int LeagueGameId { get; set; }

    public ChinaLeagueGameType GameType { get => (ChinaLeagueGameType)LeagueGameId; set => LeagueGameId = (int)value; }

    [Wire] public int IsOpen { get; set; }
    [Wire] public int Season { get; set; }
    [Wire] public string? SeasonName { get; set; }
    [Wire] public string? StartTime { get; set; }
    [Wire] public string? EndTime { get; set; }
    [Wire] public string? StartJoinTime { get; set; }
    [Wire] public string? EndJoinTime { get; set; }
    [Wire] public int TicketRidudiv { get; set; }

    /// <summary>What the player begins with.</summary>
    [Wire] public int StartElectricArc { get; set; }

    /// <summary>What pays for missed supplies.</summary>
    [Wire] public int ReissueCurrencyItemDesignId { get; set; }

    [Wire] public int ReissueCurrencyItemAmount { get; set; }

    /// <summary>The level that the player's ship must have reached.</summary>
    [Wire] public int MinLevel { get; set; }

    public DateTime StartTimeDate => ActivityDate.Parse(StartTime);
    public DateTime EndTimeDate => ActivityDate.Parse(EndTime);
    public DateTime StartJoinTimeDate => ActivityDate.Parse(StartJoinTime);
}
