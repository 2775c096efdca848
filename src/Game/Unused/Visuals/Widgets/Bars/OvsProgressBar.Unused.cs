/*
 * Rebuilds the bar through Refresh, with a new block count or the current one.
 */
namespace Orvane.Game.Visuals.Widgets.Bars;

public sealed partial class OvsProgressBar
{
    public void UpdateWithValue(int newValue)
    {
        value = newValue;
        Refresh();
    }

    public void UpdateProgressBar() => Refresh();
}
