namespace Orvane.Game.Visuals.Ship;

/// <summary>The two layers of a ship's skin that move against each other.</summary>
public class SkinParallaxController : Component;
