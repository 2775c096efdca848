/*
 * Fills a list with the Lines that a derived panel supplies, anew at each ShowMenu, and shows a
 * note if there are none.
 */
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>A list of the prize wheel.</summary>
public abstract class WheelListPanel : MenuPanel
{
    private ScrollList itemTrans = null!;
    private SceneObject noneText = null!;

    protected static ActivityManager Activities => ActivityManager.Instance;

    protected abstract IEnumerable<WheelLine> Lines { get; }

    public override void ShowMenu()
    {
        // Lines may be computed while it is read, so it is read once for both the list and the
        // count.
        WheelLine[] lines = [.. Lines];
        itemTrans.Show(lines);
        noneText.Active = lines.Length == 0;
        base.ShowMenu();
    }
}
