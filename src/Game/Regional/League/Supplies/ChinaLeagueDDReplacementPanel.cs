/*
 * Lists the supply days and lets the player pay to have a missed one sent. AskToReplace compares
 * the purse with the fee and opens a tip that leads either to Replace or to the shop. After a
 * successful answer Replace brings the held day and purse up to date itself, then redraws the rows
 * and welcomes new crew.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Regional.League.Supplies;

/// <summary>The supplies of all days, where missed ones can be had again for a fee.</summary>
public sealed class ChinaLeagueDDReplacementPanel : MenuPanel
{
    private static readonly Vector2 sizeWithoutDays = new(360, 200);

    private ScrollList frameContainer = null!;
    private SceneObject nullPanel = null!;

    /// <summary>The item that pays for it.</summary>
    public static ItemDesign? Currency => ItemManager.Instance.GetItemDesignByID(Games.LeagueSetting?.ReissueCurrencyItemDesignId ?? 0);

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static ChinaLeagueMainData Games => League.ChinaLeagueMainData ?? new();

    /// <summary>
    /// Reads and writes the purse that the currency belongs to: electric arcs for that item type,
    /// star diamonds for anything else, even a missing currency.
    /// </summary>
    private static int Balance
    {
        get => Currency?.ItemType == ItemType.ElectricArc ? Games.ElectricArc : Games.StarDiamond;
        set
        {
            if (Currency?.ItemType == ItemType.ElectricArc) Games.ElectricArc = value;
            else Games.StarDiamond = value;
        }
    }

    public void RefreshPanel()
    {
        List<DailySuppliesSetting> days = League.GetDailySuppliesSettings();
        // The days are expected latest first. For days 5, 4, 3, 2, 1 with day 3 running, the
        // search below stops at index 2; when no day has begun it gives -1, which becomes 0.
        frameContainer.Show(days, AskToReplace);
        // What is to come stands above.
        frameContainer.JumpTo(Math.Max(0, days.FindIndex(static day => day.DayIndex <= League.CurrentLeagueDay())));
        frameContainer.Object.Parent!.Active = days.Count > 0;
        nullPanel.Active = days.Count == 0;
        if (days.Count == 0) Box.Size = sizeWithoutDays;
    }

    protected internal override void TakeSample() => RefreshPanel();

    /// <summary>Asks whether to spend tokens. The last one stays in the purse.</summary>
    private void AskToReplace(DailySuppliesSetting day)
    {
        string currency = Currency?.ItemDesignName ?? "";
        if (ReplacementTipPanel.Open() is not { } tip) return;
        // The balance must exceed the fee: with a fee of 2, a purse of 3 may pay and a purse of 2
        // is sent to the shop.
        if (Balance > day.ReissueCurrencyItemAmount)
            tip.Init("是否消耗 <color=yellow> {0} {1}</color> 进行补领".Translate(day.ReissueCurrencyItemAmount, currency), () => Replace(day));
        else tip.Init(" <color=red> {0}数不足</color> 前往赛事商城购买".Translate(currency), LeagueMenus.OpenShop);
    }

    private void Replace(DailySuppliesSetting day)
    {
        League.ReplacementDailySupplies(day.DailySuppliesSettingId, this.WaitForAnswer(ended =>
        {
            // Leaves before anything is changed, so after a failure the day keeps its state and
            // the purse its balance.
            if (!ended.Succeeded)
            {
                AlertController.ShowAlert("小问题".Translate(), ended.Message, isError: true);
                return;
            }
            // State and balance must be set before the refresh, because the rows are drawn from
            // these records.
            day.State = DailySuppliesSetting.Received;
            League.UpdateDailySuppliesSetting(day);
            Balance -= day.ReissueCurrencyItemAmount;
            frameContainer.Refresh();
            Newcomers.Welcome(Newcomers.Of(day.Goods()));
        }));
    }
}
