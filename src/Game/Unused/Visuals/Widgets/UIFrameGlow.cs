namespace Orvane.Game.Visuals.Widgets;

/// <summary>The glow around a piece of a menu.</summary>
public sealed class UIFrameGlow : Component
{
    public SceneObject glowFrame = null!;

    public void SetGlowActive(bool enable) => glowFrame.Active = enable;
}
