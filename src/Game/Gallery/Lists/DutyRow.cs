/*
 * Draws a duty as its name alone; the deck shows in the section's header.
 */
namespace Orvane.Game.Gallery.Lists;

public sealed class DutyRow : ListRow<Duty>
{
    private Text nameText = null!;

    protected override void Fill(Duty record) => nameText.Value = record.Name;
}
