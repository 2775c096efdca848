
namespace Orvane.Game.Regional.League.Panels;

/// <summary>What the day brings for the player's ship.</summary>
public sealed class ChinaLeagueDailyDeliveryPanel : MenuPanel
{
    public void Init(DailySuppliesSetting? setting) => Pending.Note();
}
