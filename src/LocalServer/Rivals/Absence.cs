namespace Orvane.LocalServer;

/// <summary>A time in which a player was away, and in which they could have been attacked.</summary>
public sealed class Absence : OvObject
{
    [Wire] public int AbsenceId { get; set; }

    /// <summary>The default for a captain who begins: of their ship's past only the log is left.</summary>
    [Wire] public DateTime Begin { get; set; }

    [Wire] public DateTime End { get; set; }
}
