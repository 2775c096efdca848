namespace Orvane.Game.Regional.League.Home;

public sealed partial class LeagueSupplies
{
    /// <summary>The player asks for what the day has brought.</summary>
    public void OnClickNewDeliverManual() => OpenDailyDeliveryPanel(true);
}
