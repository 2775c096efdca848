namespace Orvane.Game.Tutorial.Guide;

/// <summary>The arrow that leads the player to an achievement.</summary>
public sealed class GuideController : Singleton<GuideController>;
