namespace Orvane.Game.Home.Menus.Research;

/// <summary>Something to research, in the list. What can't be begun stands in the shade.</summary>
public sealed class ResearchCell : ListRow<ListedResearch>
{
    private Image picture = null!;

    protected override void Fill(ListedResearch record)
    {
        Object.Name = $"{record.Design.ResearchName} {record.Heading}";
        Object.Tint = record.Heading == ResearchMenuPanel.Available ? Color.White : ResearchMenuPanel.outOfReach;
        picture.SetPicture(record.Design.Sprite);
    }
}
