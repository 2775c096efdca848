/*
 * Counts pages from one: index 0 gives page 1.
 */
namespace Orvane.Game.Engine.Media.Widgets;

public sealed partial class PageViewScript
{
    public int ComputeCurrentPageNumber() => ComputeCurrentPageIndex() + 1;
}
