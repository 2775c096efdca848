/*
 * Lists the purchases passed as the subject, one line each with name, price and day, or shows
 * noneText when there are none.
 */
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What the player has bought during an activity.</summary>
public sealed class HelpRebatePanel : MenuPanel<PurchaseRecordPurchase[]>
{
    private Text desText = null!, noneText = null!;

    protected override PurchaseRecordPurchase[] Usual => [];

    public override void ShowMenu()
    {
        noneText.Object.Active = Subject.Length == 0;
        // Only what stands before the first space of the date is kept. Trim comes first, as a
        // leading space would make that piece empty.
        desText.Value = string.Join('\n', Subject.Select(static record =>
            $"<color=#67ffc3>{ProductNames.Of(record.NameZH ?? "")}  {Till.InYuan(record.Price.ToNumber())}  "
                + $"{record.PurchaseDate?.Trim().Split(' ')[0]}</color>"));
        base.ShowMenu();
    }
}
