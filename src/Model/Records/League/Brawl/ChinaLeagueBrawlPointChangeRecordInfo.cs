/*
 * Receives the player's record of battles for points as a JSON reply, with one array for single
 * battles and one for daily sums. Dates arrive as text and stay so; a computed property beside
 * each text parses it through ActivityDate when it is read.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Brawl;

/// <summary>What battles for points have brought, and the sum of each day.</summary>
public sealed class ChinaLeagueBrawlPointChangeRecordInfo : RegionalReply
{
    public ChinaLeagueBrawlPointChangeRecordDesign[] Records { get; set; } = [];
    public ChinaLeagueBrawlRebornRecordDesign[] DaylyScoreRecords { get; set; } = [];
}

public sealed class ChinaLeagueBrawlPointChangeRecordDesign
{
    public int BattleId { get; set; }
    public int AttackUserId { get; set; }
    public int DefendUserId { get; set; }
    public string? AttackUserName { get; set; }
    public string? DefendUserName { get; set; }
    public int AttackerScoreChange { get; set; }
    public int DefenderScoreChange { get; set; }
    public string? AttackUserAllianceName { get; set; }
    public string? DefendUserAllianceName { get; set; }
    public string? EndDate { get; set; }

    /// <summary>
    /// Left out of the JSON because EndDate already carries the value. It is parsed anew on each
    /// read, so it follows any change of the text.
    /// </summary>
    [JsonIgnore] public DateTime EndTimeDate => ActivityDate.Parse(EndDate);
}

public sealed class ChinaLeagueBrawlRebornRecordDesign
{
    public int Score { get; set; }
    public string? Time { get; set; }

    [JsonIgnore] public DateTime CreateTimeDate => ActivityDate.Parse(Time);
}
