using System.Collections;

namespace Orvane.Game.Engine.Popups.Panels;

public static class ButtonCountdown
{
    /// <summary>
    /// Holds a button back for some seconds and counts them on it; then it shows its own words. The count goes on after each
    /// step of so many seconds, or with every frame.
    /// </summary>
    public static IEnumerator Steps(Button button, Text label, float seconds, string words, float step = 0)
    {
        Clock clock = label.Stage.Clock;
        Wait? wait = step > 0 ? Wait.RealSeconds(step) : null;
        double end = clock.RealNow + seconds;
        button.Interactable = false;
        while (clock.RealNow < end)
        {
            label.Value = $"{Math.Ceiling(end - clock.RealNow)}";
            yield return wait;
        }
        label.Value = words;
        button.Interactable = true;
    }
}
