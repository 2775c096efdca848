namespace Orvane.Game.Tutorial.Spotlight;

/// <summary>The spotlight of the regional edition's guide.</summary>
public sealed class ChinaGuideController : Component;
