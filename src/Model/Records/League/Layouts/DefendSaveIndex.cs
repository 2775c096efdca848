namespace Orvane.Model.Records.League.Layouts;

/// <summary>Which of the player's ships for the league others attack.</summary>
public sealed class DefendSaveIndex : OvObject
{
    [Wire("defendSaveIndex")] public int CurDefendSaveIndex { get; set; }
}
