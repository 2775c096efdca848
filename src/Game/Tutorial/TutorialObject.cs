namespace Orvane.Game.Tutorial;

/// <summary>Something of which the tutorial speaks, with the steps and their texts.</summary>
public sealed class TutorialObject : Component;
