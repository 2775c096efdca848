namespace Orvane.Game.Gallery.Lists;

/// <summary>Rows as high as their letters, and more of them at the end.</summary>
public sealed class LetterList : EnhancedScrollPanelController<Letter>, IScrollPanelDataSource<Letter>
{
    private const int Pages = 3;
    private const float SecondsOfPost = 1;

    private static readonly Letter[] page =
    [
        new("Una Wick", "Dear star, it is dark in the kitchen. Is that you or the fuse?"),
        new("The harbor office", "Your berth is paid until noon. Please tell us when noon is."),
        new("Ilu-Ven", "I do not miss your light. I miss your company. I have told you so before, and you were polite about it."),
        new("Grutt the Neat",
            "Found one of your beams behind the wardrobe. It still works. Will keep it dry until you come by, there is tea."),
        new("Kettle Nine", "Question: are you off, or are you listening?"),
        new("Sandreach Mutual",
            "A star that goes out without a bang is not covered. A small bang would help. Forms enclosed, in three copies, one of them for your neighbors."),
    ];

    private List<Letter> letters = [.. page];

    public List<Letter> GetData(BaseScrollPanelController<Letter> panel) => letters;

    protected override void Start()
    {
        base.Start();
        dataSource = this;
        loadMoreEvent = () => SharedManager.Instance.DelayAction(BringPost, SecondsOfPost);
        SafeReloadData();
    }

    private void BringPost() => LoadMoreDataReceived(out letters, letters.Count < page.Length * Pages ? [.. page] : []);
}
