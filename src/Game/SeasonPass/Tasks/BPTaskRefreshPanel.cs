using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>Asks whether the player wants other tasks for the day, and tells the price.</summary>
public sealed class BPTaskRefreshPanel : MenuPanel
{
    private Text descriptionText = null!, ridudivCostText = null!;

    /// <summary>Runs when the player wants other tasks.</summary>
    public Action? refreshAction;

    private static int Price =>
        SettingsManager.Instance.settings.PriceOfRerollingAll(SeasonManager.Instance.CompletedDailyTasksInCurrentSeason);

    public override void ShowMenu()
    {
        string question = $"{"Are you sure you want to re-roll your available Daily Tasks?".Translate()}\n({BPTaskInfoPanel.TellAttempts()})";
        question += MerchantDeal.Hint(new(CurrencyType.PassPoints, 1));
        // The button shows the price.
        Toll toll = TaskTolls.Exchange(Price.ToRidudivObject(), SeasonManager.Instance.DailyTasks) with { Goes = null };
        descriptionText.Value = toll.Below(question);
        ridudivCostText.Value = Price.ToWholeString();
        base.ShowMenu();
    }

    /// <summary>A new day has other tasks, at another price.</summary>
    protected override void Start()
    {
        (int, DateTime) asked = (Price, My.Now.Date);
        Follow(() => (Price, My.Now.Date) == asked, isSame =>
        {
            if (!isSame) CloseMenu();
        });
        Follow(static () => My.Purse.Ridudiv >= Price, canPay => ridudivCostText.Color = PriceColor.Of(canPay));
    }

    public void RefreshConfirm()
    {
        if (!RidudivExchange.CanPay(Price)) return;
        refreshAction?.Invoke();
        CloseMenu();
    }
}
