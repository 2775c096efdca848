namespace Orvane.Game.Visuals.Core;

/// <summary>The table of designed animations, and what shows them.</summary>
public sealed partial class AnimationManager : DesignManager<AnimationManager>;
