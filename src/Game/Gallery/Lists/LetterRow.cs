namespace Orvane.Game.Gallery.Lists;

public sealed class LetterRow : ListRow<Letter>
{
    private Text senderText = null!, letterText = null!;

    protected override void Fill(Letter record)
    {
        senderText.Value = record.Sender;
        letterText.Value = record.Text;
    }
}
