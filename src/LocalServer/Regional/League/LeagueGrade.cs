namespace Orvane.LocalServer;

/// <summary>What somebody is called who has spent so many arcs on challenges in a season.</summary>
public sealed class LeagueGrade : OvObject
{
    [Wire] public int LeagueGradeId { get; set; }
    [Wire] public string GradeName { get; set; } = "";
    [Wire] public int Arcs { get; set; }
}
