/*
 * Shows 500 things in a scrolling grid and names the one that was clicked. The grid is its own
 * data source: Start registers it and asks for a reload, and GetData supplies the list. LockerCell
 * holds the thing and place that CellClicked reads back.
 */
namespace Orvane.Game.Engine.Gallery.Lists;

/// <summary>So many things that only those in view can exist.</summary>
public sealed class LockerGrid : GridScrollPanelController<string>, IScrollPanelDataSource<string>
{
    private static readonly string[] things =
    [
        "gear/stapler", "gear/pilot-goggles", "pack/parcel", "gadget/tape-robot", "android/porter", "paper/name-tag", "armour/plate",
        "gadget/mattress", "rocket/nutcracker", "key/card", "module/medkit", "crystal/ruby", "ingot/gold", "gadget/homing-slippers",
    ];

    /// <summary>
    /// The 14 names repeat in order: number 14 is the stapler again, and the last, 499, gives 499 %
    /// 14 = 9, "key/card".
    /// </summary>
    private readonly List<string> locker = [.. Enumerable.Range(0, 500).Select(number => things[number % things.Length])];
    private Text chosenText = null!;

    public List<string> GetData(BaseScrollPanelController<string> panel) => locker;

    /// <summary>
    /// The cells must be LockerCells, or the cast throws. Adding 1 matches the label on the cell:
    /// place 499 reads "500: key/card".
    /// </summary>
    public override void CellClicked(BaseScrollCellController host) =>
        chosenText.Value = $"{((LockerCell)host).Place + 1}: {((LockerCell)host).Thing}";

    protected override void Start()
    {
        base.Start();
        // Set before the reload, so that the grid has its source when the cells are to be filled.
        dataSource = this;
        SafeReloadData();
    }
}
