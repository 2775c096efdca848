/*
 * Shows a Duty's name in a list row and keeps the Duty in Shown, so that the row can be filled
 * again for another item.
 */
namespace Orvane.Game.Engine.Gallery.Lists;

public sealed class DutyRow : BasicScrollCellController
{
    private Text nameText = null!;

    public Duty? Shown { get; private set; }

    /// <summary>
    /// An update that is null or no Duty makes Shown null and empties the text, so the name from an
    /// earlier use doesn't linger.
    /// </summary>
    public override void UpdateCell<T>(T update, int index)
    {
        Shown = update as Duty;
        nameText.Value = Shown?.Name ?? "";
    }
}
