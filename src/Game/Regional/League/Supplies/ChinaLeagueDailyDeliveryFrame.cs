using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Supplies;

/// <summary>A day's supplies. The player has them, or has missed them and can have them sent again, or they are still to come.</summary>
public sealed class ChinaLeagueDailyDeliveryFrame : ListRow<DailySuppliesSetting>
{
    private Text dayText = null!, dateText = null!, consumableText = null!;
    private Image consumableIcon = null!;
    private SceneObject ReplacementButton = null!, ReceivedButton = null!;
    private RewardCells goods = null!;

    protected override void Fill(DailySuppliesSetting day)
    {
        dayText.Value = "第{0}天".Translate(day.DayIndex);
        dateText.Value = "{0:d MMM} – {1:d MMM}".Translate(day.StartTimeDate.OnTheWall(), day.EndTimeDate.OnTheWall());
        ReplacementButton.Active = day.State == DailySuppliesSetting.Missed;
        ReceivedButton.Active = day.State == DailySuppliesSetting.Received;
        consumableIcon.SetPicture(ChinaLeagueDDReplacementPanel.Currency?.ImageSprite);
        consumableText.Value = $"{day.ReissueCurrencyItemAmount}";
        goods.Show(day.Goods());
    }
}
