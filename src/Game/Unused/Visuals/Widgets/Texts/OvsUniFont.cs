using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>Gives several texts one size: the largest in which each of them fits.</summary>
public sealed class OvsUniFont : Component
{
    public List<Text> uniTextList { get; } = [];

    /// <summary>The largest size of a text.</summary>
    public int uniMaxFontSize = 12;

    public void RefreshUniFont()
    {
        foreach (Text text in uniTextList)
        {
            text.Font = uniMaxFontSize;
            text.Shrinks = true;
        }
        Run(UnifySizes());
    }

    protected override void OnEnable() => RefreshUniFont();

    private IEnumerator UnifySizes()
    {
        // Each has found its size once it was drawn.
        yield return Wait.Drawn;
        List<Text> shown = uniTextList.FindAll(static text => text.IsRunning);
        if (shown.Count == 0) yield break;
        float size = shown.Min(static text => text.ShownFont);
        foreach (Text text in shown)
        {
            text.Font = size;
            text.Shrinks = false;
        }
    }
}
