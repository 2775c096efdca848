namespace Orvane.Game.Tutorial.Guide;

/// <summary>Something to which the arrow can point.</summary>
public sealed class GuideObject : Component;
