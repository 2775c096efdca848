/*
 * A list cell that is also a pool item, identified as "DefaultGridCell" until told otherwise.
 */
namespace Orvane.Game.Engine.Layer.Lists;

public abstract class GridScrollCellController : BaseScrollCellController, IPoolItem
{
    public string ItemIdentifier { get; set; } = "DefaultGridCell";
}
