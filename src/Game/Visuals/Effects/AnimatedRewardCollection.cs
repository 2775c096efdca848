namespace Orvane.Game.Visuals.Effects;

/// <summary>A reward that flies away once it was collected.</summary>
public sealed class AnimatedRewardCollection : Component;
