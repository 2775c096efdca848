namespace Orvane.Game.Battle.Scene;

/// <summary>Shows both sides before a battle.</summary>
public sealed class VSTransitionScreen : Component;
