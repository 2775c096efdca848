namespace Orvane.LocalServer;

/// <summary>How many of a day's limited offer a player has bought.</summary>
public sealed class DailyShare : OvObject
{
    /// <summary>The id of the player.</summary>
    [Wire] public int DailyShareId { get; set; }

    [Wire(Date = DateForm.Origin)] public DateTime Day { get; set; }
    [Wire] public int Bought { get; set; }
}
