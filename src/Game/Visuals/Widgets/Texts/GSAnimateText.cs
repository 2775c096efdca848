using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>A text whose dots run while the player waits.</summary>
public sealed class GSAnimateText : Component
{
    public Text TextComp = null!;

    /// <summary>What runs at the end of the text.</summary>
    public string AnimateString = "";

    /// <summary>Seconds for each step.</summary>
    public float Speed = 0.3f;

    private Routine? steps;

    public void StartAnimate()
    {
        StopAnimate();
        if (IsRunning && AnimateString.Length > 0) steps = Run(Animate(TextComp.Value));
    }

    /// <summary>Ends the animation; the text stays as it is.</summary>
    public void StopAnimate() => steps?.Stop();

    private IEnumerator Animate(string text)
    {
        for (int length = 1; ; length = length % AnimateString.Length + 1)
        {
            TextComp.Value = text + AnimateString[..length];
            yield return Yielders.Get(Speed);
        }
    }
}
