namespace Orvane.Game.Visuals.Background;

/// <summary>Lets the sky follow the camera's zoom.</summary>
public sealed class BackgroundZoomController : Component;
