namespace Orvane.Game.Tests.Engine.Menus.Lists;

public sealed class NumberRow : ListRow<int>
{
    protected override void Fill(int record) => Object.Name = $"cell {record}";
}

/// <summary>A list of numbers that remembers what was clicked.</summary>
public sealed class NumberList : BaseScrollPanelController<int>, IScrollPanelDataSource<int>
{
    public List<int> Numbers { get; set; } = [];
    public List<int> Clicked { get; } = [];
    public List<int> GetData(BaseScrollPanelController<int> panel) => Numbers;
    public override void CellClicked(int record) => Clicked.Add(record);
    protected override void Awake() => dataSource = this;
}
