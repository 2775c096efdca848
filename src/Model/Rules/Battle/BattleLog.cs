namespace Orvane.Model.Rules.Battle;

/// <summary>How far back a captain's log reaches.</summary>
public static class BattleLog
{
    /// <summary>So many of their own battles the server keeps, and as many in which they were attacked.</summary>
    public const int Kept = 50;
}
