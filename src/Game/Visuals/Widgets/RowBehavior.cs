namespace Orvane.Game.Visuals.Widgets;

/// <summary>The reel that spins until it stops on a prize.</summary>
public sealed class RowBehavior : Component;
