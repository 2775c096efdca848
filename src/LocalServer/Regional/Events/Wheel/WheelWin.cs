namespace Orvane.LocalServer;

/// <summary>A prize that somebody has won on the wheel.</summary>
public sealed class WheelWin : OvObject
{
    [Wire] public int WheelWinId { get; set; }
    [Wire] public int WheelPrizeId { get; set; }
    [Wire] public DateTime Date { get; set; }

    /// <summary>The prize waits, since the ship had no place for it.</summary>
    [Wire] public bool IsWaiting { get; set; }
}
