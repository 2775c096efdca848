namespace Orvane.Game.Battle.Scene;

/// <summary>Shows both sides and their ships before a battle.</summary>
public sealed class NewVSTransitionScreen : Component;
