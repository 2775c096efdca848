/*
 * Writes the sender and text of the Letter in cellData into a list row whenever UpdateUI runs;
 * without a letter the row keeps the texts it had.
 */
namespace Orvane.Game.Engine.Gallery.Lists;

public sealed class LetterRow : EnhancedScrollCellController<Letter>
{
    private Text senderText = null!, letterText = null!;

    public override void UpdateUI()
    {
        if (cellData?.modelData is { } letter) (senderText.Value, letterText.Value) = (letter.Sender, letter.Text);
    }
}
