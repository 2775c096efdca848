/*
 * Writes one crew entry into a row, with sample figures that depend on the row's number.
 */
using System.Globalization;

namespace Orvane.Game.Engine.Menus;

/// <summary>A row of the gallery's list.</summary>
public sealed class KitRow : Component
{
    private Image portrait = null!, healthBar = null!;
    private Text nameText = null!, detailText = null!, attackText = null!, priceText = null!;

    public void Show(string who, string name, string post, int number)
    {
        portrait.Sprite = Stage.Sprites.Find($"crew/portrait/{who}");
        (nameText.Value, detailText.Value) = (name, post);
        // Row 0 is full and row 5 has 1 - 0.75 = 0.25; from row 7 on the result would be negative.
        healthBar.FillAmount = 1 - number * 0.15f;
        attackText.Value = (12 + number * 3).ToString(CultureInfo.InvariantCulture);
        priceText.Value = (300 + number * 150).ToString("N0", CultureInfo.InvariantCulture);
    }
}
