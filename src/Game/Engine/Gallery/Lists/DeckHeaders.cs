namespace Orvane.Game.Engine.Gallery.Lists;

/// <summary>On the column of a list: puts each header above its section.</summary>
public sealed class DeckHeaders : ListHeaderControllerBase
{
    private Template header = null!;

    public override void AddHeader(int index, int sectionIndex, string title, string? secondTitle, HeaderType type, Action<ListHeader, int> cellAction)
    {
        ListHeader made = header.Create<ListHeader>(Object);
        made.Object.GetBelow<Text>()!.Value = title;
        cellAction(made, sectionIndex);
    }
}
