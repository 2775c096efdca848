/*
 * A cell type for basic lists that adds nothing to its base.
 */
namespace Orvane.Game.Engine.Layer.Lists;

public abstract class BasicScrollCellController : BaseScrollCellController;
