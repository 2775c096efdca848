namespace Orvane.Game.Visuals.Effects;

/// <summary>Shared layers for the bars and marks of a ship's crew, so that each kind is drawn at once.</summary>
public sealed class BatchingContainer : Component
{
    public SceneObject CrewLevelFrameContainer = null!, BarBackground = null!, Bar = null!, StaminaBar = null!;
}
