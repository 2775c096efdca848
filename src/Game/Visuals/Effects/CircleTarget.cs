namespace Orvane.Game.Visuals.Effects;

/// <summary>The rings that show how far something reaches.</summary>
public sealed class CircleTarget : Component
{
    private const float InnerSpeed = 30, OuterSpeed = 15;

    public SceneObject circleInner = null!, circleFill = null!, circleOuter = null!;

    public void SetColor(Color color)
    {
        foreach (SceneObject ring in (SceneObject[])[circleInner, circleFill, circleOuter]) SpriteRendererOverride.SetColor(ring, color);
    }

    protected override void Update()
    {
        circleInner.Box.Rotation += InnerSpeed * Stage.Clock.Delta;
        circleOuter.Box.Rotation += OuterSpeed * Stage.Clock.Delta;
    }
}
