namespace Orvane.Game.Adventure.Story;

/// <summary>One choice of a story, with its price.</summary>
public class StorySelection : Component;
