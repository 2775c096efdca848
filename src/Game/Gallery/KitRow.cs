/*
 * Draws one KitMember as a list row, with its portrait looked up by name and its health used
 * directly as the fill of the bar, so 0.85 fills 85 percent.
 */
using System.Globalization;

namespace Orvane.Game.Gallery;

/// <summary>A row of the gallery's list.</summary>
internal sealed class KitRow : ListRow<KitMember>
{
    private Image portrait = null!, healthBar = null!;
    private Text nameText = null!, detailText = null!, attackText = null!, priceText = null!;

    protected override void Fill(KitMember record)
    {
        portrait.Sprite = Stage.Sprites.Find($"crew/portrait/{record.Portrait}");
        nameText.Value = record.Name;
        detailText.Value = record.Post;
        healthBar.FillAmount = record.Health;
        attackText.Value = record.Attack.ToString(CultureInfo.InvariantCulture);
        // The invariant culture keeps the look the same in every language: 1050 reads 1,050.
        priceText.Value = record.Price.ToString("N0", CultureInfo.InvariantCulture);
    }
}
