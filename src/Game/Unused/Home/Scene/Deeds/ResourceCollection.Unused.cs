/*
 * Answers a press on the button of the monthly card. Card data that is missing is requested first,
 * behind a wait panel; the card's state then decides between taking the reward and opening the
 * purchase panel.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Purchases;

namespace Orvane.Game.Home.Scene.Deeds;

public sealed partial class ResourceCollection
{
    /// <summary>The regional edition's monthly card: its reward, or where to get one.</summary>
    public void ResourceSubMenuCollectRidudivButtonClicked()
    {
        if (ActivityManager.Instance.monthCardInfo != null)
        {
            UseMonthlyCard();
            return;
        }
        AlertController.ShowWaitPanel();
        ActivityManager.Instance.RequestMonthCardData(success =>
        {
            // Comes before the check, so the wait panel also goes away after a failure.
            AlertController.HideWaitPanel();
            // The scene may have been left before the answer came, hence the test that this object
            // still exists.
            if (success && this.Exists()) UseMonthlyCard();
        });
    }

    private void UseMonthlyCard()
    {
        // If any link in the chain is null, the comparison is false and the purchase panel opens.
        if (ActivityManager.Instance.monthCardInfo?.Msg?.Info?.state == MonthCardState.Waits) GetMonthlyCardReward();
        else OpenMonthlyCardPanel();
    }

    public void GetMonthlyCardReward() => ActivityManager.Instance.TakeMonthCard();

    public void OpenMonthlyCardPanel()
    {
        // Set before opening, so the panel can find its activity when it starts.
        ActivityManager.Instance._curActivityID = ActivityID.MonthlySupply;
        Display.Open<PurchaseActivityPanel>();
    }
}
