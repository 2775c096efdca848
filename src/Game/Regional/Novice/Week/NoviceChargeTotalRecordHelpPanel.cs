/*
 * Writes one line per recorded purchase into a single text, or a notice when there is none, before
 * the base menu is shown.
 */
namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What the player has bought in the first seven days.</summary>
public sealed class NoviceChargeTotalRecordHelpPanel : MenuPanel
{
    private Text desText = null!;

    public override void ShowMenu()
    {
        NoviceChargeTotalInfoRecord[] records = NoviceActivityManager.Instance.GetNoviceChargeTotalInfo?.Msg?.recordPurchase ?? [];
        // Of the date only the part before the first space is kept, which drops a time written
        // after it; a null date leaves that place empty.
        desText.Value = records.Length == 0 ? "活动期间内未有充值记录".Translate()
            : string.Join('\n', records.Select(static record => $"{record.PurchaseDate?.Trim().Split(' ')[0]}  {record.NameZH}  <color=yellow>{NovicePanelChargeTotal.Money(record.Price)}</color>"));
        base.ShowMenu();
    }
}
