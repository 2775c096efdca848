namespace Orvane.Game.Battle.Scene;

/// <summary>Shakes the view, and lets it pulse while the player's hull fails.</summary>
public sealed class CameraFXController : Component;
