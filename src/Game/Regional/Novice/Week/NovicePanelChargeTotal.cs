/*
 * Shows the tiers of total spending and what the player has paid so far. Start ties Show to the
 * charge total reply, and Show reads the tiers from the data table, so the reply serves as the
 * signal to redraw and as the source of the total. The click handlers draw nothing themselves:
 * they send a request or open another menu.
 */
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Week.Cards;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What players get for all that they have bought in the seven days. The last reward is the greatest.</summary>
public sealed class NovicePanelChargeTotal : NoviceActivityBasePanel
{
    private ScrollList gridContainer = null!;
    private NoviceChargeTotalItemButton highestReward = null!;
    private Text purchaseText = null!;
    private Button receiveButton = null!;

    public void OnClickReceiveButton() => Week.NoviceChargeTotalReceive();
    public void OnClickGoPurchase() => HomeMenus.Instance?.OpenBankMenu();
    public void OnClickTopupHistory() => HelpRebatePanel.Open(Week.GetNoviceChargeTotalInfo?.Msg?.recordPurchase ?? []);

    protected override void Start() => Follow(static () => Week.GetNoviceChargeTotalInfo, _ => Show());

    private void Show()
    {
        // The last tier in this order becomes the highest reward, so the sorting must come before
        // the split below.
        ChargeTotalDesign[] tiers = [.. Week.GetNoviceChargeTotalData.Rows()
            .OrderBy(static tier => tier.GearType, StringComparer.Ordinal)];
        purchaseText.Value = Till.InYuan((Week.GetNoviceChargeTotalInfo?.Msg?.Info?.TotalPurchase).ToNumber());
        // With four tiers, three go to the list and the fourth to highestReward. With none, the
        // length check keeps tiers[^1] from throwing.
        gridContainer.Show(tiers.SkipLast(1));
        highestReward.Object.Active = tiers.Length > 0;
        if (tiers.Length > 0) highestReward.Show(tiers[^1], null);
        // One ready tier is enough, as the request names no tier.
        receiveButton.Interactable = Array.Exists(tiers, static tier => tier.state == (int)RewardState.Ready);
    }
}
