namespace Orvane.Game.Engine.Core.Tools;

/// <summary>Shows how many frames a second are drawn.</summary>
public sealed class FPSCounter : Component
{
    private Text? text;
    private int frames;
    private float seconds;

    protected override void Awake() => text = Object.GetOrAdd<Text>();

    protected override void Update()
    {
        frames++;
        seconds += Stage.Clock.RealDelta;
        if (seconds < 1) return;
        text!.Value = $"{frames / seconds:0}";
        frames = 0;
        seconds = 0;
    }
}
