using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What the player has bought during an activity.</summary>
public sealed class HelpRebatePanel : MenuPanel<PurchaseRecordPurchase[]>
{
    private Text desText = null!;

    protected override PurchaseRecordPurchase[] Usual => [];

    public override void ShowMenu()
    {
        desText.Value = Subject.Length == 0 ? "活动期间内未有充值记录".Translate()
            : string.Join('\n',
                Subject.Select(static record =>
                    $"{record.PurchaseDate?.Trim().Split(' ')[0]}  {record.NameZH}  <color=yellow>{Till.InYuan(record.Price.ToNumber())}</color>"));
        base.ShowMenu();
    }
}
