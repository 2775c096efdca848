namespace Orvane.Game.Tutorial;

/// <summary>Darkens all but the thing that the tutorial speaks of.</summary>
public sealed class TutorialBlocker : Component;
