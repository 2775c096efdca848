using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>A row that is reached with experience. Of each level there is one for everybody and one for those who have paid.</summary>
public abstract class ActivityPassLevel : ActivityEntry
{
    [JsonIgnore] public abstract string? Id { get; }

    /// <summary>"1" for those who have paid.</summary>
    public string? VipType { get; set; }

    public string? RequirementExp { get; set; }
    public string? FromDate { get; set; }
    public string? ToDate { get; set; }

    [JsonIgnore] public int GetReqExp => RequirementExp.ToNumber();
    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(FromDate);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(ToDate);
}
