/*
 * Gives the three kinds of list controller one common face, so that a single test can drive them
 * all. Each list is its own data source: it registers itself in Awake and hands out Numbers
 * whenever the controller asks. The cells write their record into their object's name, and a click
 * comes back to CellClicked, which notes the number in Clicked.
 */
using Orvane.Game.Engine.Layer.Lists;

namespace Orvane.Game.Tests.Engine.Layer;

/// <summary>A list of numbers that remembers what was clicked, in each of the three kinds.</summary>
public interface INumberList
{
    /// <summary>
    /// Setting this changes no cell by itself; the new numbers are fetched through GetData on a
    /// reload.
    /// </summary>
    List<int> Numbers { get; set; }
    List<int> Clicked { get; }
    /// <summary>
    /// The lists below do not declare this method; the one inherited from their controller fulfils
    /// it.
    /// </summary>
    bool SafeReloadData();
}

public sealed class NumberCell : GridScrollCellController
{
    public int Number { get; private set; }

    /// <summary>
    /// One expression stores the number and names the object, so the two cannot differ. The record
    /// is of an open type T and has to be converted.
    /// </summary>
    public override void UpdateCell<T>(T update, int index) => Object.Name = $"cell {Number = Convert.ToInt32(update)}";
}

public sealed class NumberRow : EnhancedScrollCellController<int>
{
    public override void UpdateUI() => Object.Name = $"cell {cellData!.modelData}";
}

public sealed class PlainNumbers : BasicScrollPanelController<int>, INumberList, IScrollPanelDataSource<int>
{
    public List<int> Numbers { get; set; } = [];
    public List<int> Clicked { get; } = [];
    public List<int> GetData(BaseScrollPanelController<int> panel) => Numbers;
    public override void CellClicked(BaseScrollCellController host) => Clicked.Add(((NumberCell)host).Number);
    protected override void Awake() => dataSource = this;
}

public sealed class GridNumbers : GridScrollPanelController<int>, INumberList, IScrollPanelDataSource<int>
{
    public List<int> Numbers { get; set; } = [];
    public List<int> Clicked { get; } = [];
    public List<int> GetData(BaseScrollPanelController<int> panel) => Numbers;
    public override void CellClicked(BaseScrollCellController host) => Clicked.Add(((NumberCell)host).Number);

    protected override void Awake()
    {
        base.Awake();
        dataSource = this;
    }
}

public sealed class LongNumbers : EnhancedScrollPanelController<int>, INumberList, IScrollPanelDataSource<int>
{
    public List<int> Numbers { get; set; } = [];
    public List<int> Clicked { get; } = [];
    public List<int> GetData(BaseScrollPanelController<int> panel) => Numbers;
    /// <summary>
    /// The record is read from the cell's data, so a cell must have been filled before it is
    /// clicked.
    /// </summary>
    public override void CellClicked(EnhancedScrollCellController<int> host) => Clicked.Add(host.cellData!.modelData);
    protected override void Awake() => dataSource = this;
}
