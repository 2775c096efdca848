/*
 * Fills a row from its record, leaving the choice between figure and sprite to PrizePicture, and
 * opens the record's card through InfoCards.
 */
namespace Orvane.Game.Store.Crates;

/// <summary>Something that may be in the crate.</summary>
public sealed class RewardCrateItem : ListRow<OvResourceGroup>
{
    public PrizePicture prize = null!;
    public Text quantityText = null!;

    public void ShowItemInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(Record);

    protected override void Fill(OvResourceGroup record)
    {
        prize.Show(record);
        quantityText.Value = $"x{record.quantity.ToWholeString()}";
    }
}
