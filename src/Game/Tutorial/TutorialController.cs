namespace Orvane.Game.Tutorial;

/// <summary>The overlay of the tutorial.</summary>
public sealed class TutorialController : Component;
