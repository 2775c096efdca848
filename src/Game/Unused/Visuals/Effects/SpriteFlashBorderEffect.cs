using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Tints a picture a little towards another color and back.</summary>
public sealed class SpriteFlashBorderEffect : Component
{
    private const float Speed = 4, Strength = 0.1f;

    public Color OutlineColor = Color.Parse("#ffa500");

    private Color baseColor;

    /// <summary>The picture's color is now the one to start from.</summary>
    public void UpdateBaseColour() => UpdateBaseColour(SpriteRendererOverride.GetColor(Object));

    public void UpdateBaseColour(Color color) => baseColor = color;

    protected override void Awake() => UpdateBaseColour();

    protected override void LateUpdate() => SpriteRendererOverride.SetColor(Object,
        Color.Mix(baseColor, OutlineColor, Strength + Strength * (float)Math.Sin(Stage.Clock.Now * Speed)));
}
