using Orvane.Game.Tutorial;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>The drop ship's hold: the day's box, and two people who ask to be taken along.</summary>
public sealed class DropShipPanel : MerchantPanel
{
    public override void ShowMenu()
    {
        base.ShowMenu();
        TutorialManager.Instance.ShowTip(TutorialTip.DropShip);
    }
}
